/*
 * Runs the game on one machine after another against the same local services. A derived test calls
 * StartGame with a machine's name, then drives the menus and uses the helpers for saving, accounts
 * and signing in. Starting a machine disposes the game that ran before, while services and data
 * folders last until Dispose, so a later start can find what an earlier one saved. StartGame has
 * to come first, as Save, SignIn and Dispose need its game.
 */
using System.Net.Http.Json;
using System.Text.Json;

namespace Kestrova.Tests;

/// <summary>Base of tests in which the game's menus run on several machines. A machine is a data folder; all of them use the same services.</summary>
public abstract class MultiMachineTest : IDisposable
{
    protected const string ComparisonPopup = "ProgressionComparePopup_UGUI";

    private protected readonly LocalServices services = new();
    protected readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    protected Game game = null!;

    public virtual void Dispose()
    {
        // The game goes first, because it uses both the services and the files in the folder.
        game.Dispose();
        services.Dispose();
        folder.Delete(recursive: true);
    }

    /// <summary>Starts the game on a machine, which has a folder of its own, and goes to the home screen.</summary>
    protected void StartGame(string machine)
    {
        // There is no game yet on the first start. A name that was used before leads to the same
        // folder again, and so to the data left there.
        game?.Dispose();
        game = new(folders: GameFolders.In(Path.Combine(folder.FullName, machine)));
        game.Web.FramesWaitForReplies = true;
        GameAssemblies.RegisterTemplates();
        HVPluginsManager.Initialize();
        HVGameVariable.Instance.Init(isAbTesting: false);
        StaticDataManager.InitFromGenericDTO(LoadGameStaticData.RetrieveGameStaticData("gameData.json"));
        LocalizationPlatform.LoadLocalization();
        ProgressChoice.ApplyStoredDecision();
        var root = new SceneObject("Root");
        root.KeepAcrossScenes();
        new GlobalInitializer().Init(root);
        OnlineServices.Use(services.Url);
        PlayerEnergyController.Init();
        new SceneObject("Matches").Add<PhotonManager>(manager => manager.Time = services.Clock);
        Scene.Load("frontend_F");
        game.Run(5);
    }

    protected static string? Popup => Q_StateManager.self!.popUpHistory.LastOrDefault()?.Name;

    protected void AddCashAndSave(int cash)
    {
        Wallet.Cash += cash;
        Save();
    }

    /// <summary>Saves on this machine and in the account.</summary>
    protected void Save()
    {
        PersistentDataManager.SavePlayerData();
        GameSync.SaveGameOnServer();
        game.Run(5);
    }

    protected (string Id, string Token) CreateAccount() => RequestAccount("new");
    protected (string Id, string Token) FetchAccount() => RequestAccount("login");

    (string Id, string Token) RequestAccount(string endpoint)
    {
        using var http = new HttpClient();
        // The URL has to end with a slash. Both endpoints get the same name and password, so
        // CreateAccount and FetchAccount speak of one account.
        var reply = http.PostAsync(services.Url + "account/" + endpoint, new FormUrlEncodedContent([new("name", "Ada Lind"), new("password", "over the hills")]))
            .Result.Content.ReadFromJsonAsync<JsonElement>().Result;
        return (reply.GetProperty("id").GetString()!, reply.GetProperty("access_token").GetString()!);
    }

    protected void SignIn((string Id, string Token) account)
    {
        // A refused sign-in fails the test through the last callback, and the five seconds that
        // follow give the reply time to come.
        CloudSave.Instance!.SignIn(account.Id, account.Token, () => { }, Assert.Fail);
        game.Run(5);
    }
}
