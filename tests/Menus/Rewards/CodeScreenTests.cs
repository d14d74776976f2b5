/*
 * Redeems codes in the menu's popup and checks the words shown, the gifts received and what the
 * save remembers. Codes go to LocalServices unless a test points qrCodeUrlDomain to its own
 * server, whose replies come from the field answer. Redeem does one whole round, from opening the
 * popup to closing whatever it led to. Begin sets up servers and screens, and has to run again
 * after a simulated crash, followed by a new assignment of the domain.
 */
namespace Kestrova.Tests;

public sealed class CodeScreenTests : IDisposable
{
    readonly NewPlayer player = new();
    readonly LocalServices services = new();
    /// <summary>
    /// Assigned in Begin and not here, because a test needs a second server after its restart.
    /// </summary>
    LocalServer host = null!;

    /// <summary>The reply of the test's own service to a code.</summary>
    string? answer;

    /// <summary>Whether the test's own service accepts the game's confirmations.</summary>
    bool acceptsConfirmations;

    Game Game => player.Game;

    public CodeScreenTests()
    {
        GameAssemblies.RegisterTemplates();
        Begin();
    }

    public void Dispose()
    {
        host.Dispose();
        services.Dispose();
        player.Dispose();
    }

    void Begin()
    {
        DeviceInfoAndroid.Initialize();
        // Everything but /qr counts as a confirmation and fails with 503 until a test allows it.
        // Both fields are read at each request, so a test can change them while the server runs.
        host = new(Game, request => request.Path == "/qr" ? new(answer!) : new("", acceptsConfirmations ? 200 : 503));
        OnlineServices.Use(services.Url);
        new SceneObject("Screens").Add<Q_StateManager>();
    }

    /// <summary>Enters a code, closes all popups, and returns the texts that were shown.</summary>
    string Redeem(string code)
    {
        RUDID_PanelManager.ActivatePopUp(D_Panel_PreRegistrationScreen.Name);   // asks for a code
        Game.Run(0.5f);
        Scene.GetAll<InputField>().Single().Value = code;
        Scene.GetAll<InputField>().Single().Changed!(code);
        Game.Canvases.Focus(null);
        Game.PressOrClick("Enter");
        // Read before the popups close, and only from active objects, so that words on hidden
        // screens don't count.
        var words = string.Join(' ', Scene.GetAll<Text>().Where(text => text.Owner.ActiveInScene).Select(text => text.Value));
        while (Q_StateManager.self!.IsPopupActive)
            RUDID_PanelManager.DeactivatePopUp();

        Game.Run(0.5f);
        return words;
    }

    static int ArmorCount => PersistentDataManager.GetNumGifts(nameof(GiftType.ReactiveArmor));

    [Fact]
    public void A_code_brings_its_bundle_once()
    {
        var before = ArmorCount;
        Assert.DoesNotContain("Key_", Redeem("ke"));   // too short for a code, so it isn't sent
        // The blank and the small letters must not matter: the same code in capitals counts as
        // used afterwards.
        Assert.Contains("Label_CodeGood", Redeem(" kestrova"));
        Assert.Equal(before + 5, ArmorCount);
        Assert.Equal("", player.Save.UnconfirmedCode);
        Assert.Contains("Key_CodeError", Redeem("KESTROVA"));
        // Ten wrong guesses in a row are answered as invalid, and the eleventh is turned away as
        // one too many.
        for (var guess = 0; guess < 10; guess++)
            Assert.Contains("Key_CodeInvalid", Redeem("KESTREL"));

        Assert.Contains("Label_SignIn_TooOften", Redeem("KESTREL"));
        Game.Web.HasNetwork = () => false;
        Assert.Contains("Label_NotConnectedTitle", Redeem("KESTROVA"));
        Assert.Equal(before + 5, ArmorCount);
    }

    [Fact]
    public void A_game_that_ends_before_the_service_knows_gives_it_no_second_time()
    {
        var before = ArmorCount;
        ProjectManager.Instance.qrCodeUrlDomain = host.Url;
        // The last code is the first one again, under another id.
        foreach (var (id, code) in new[] { ("5f0d", "KESTROVA"), ("5f0c", "SPRING"), ("5f0e", "kestrova ") })
        {
            // Confirmations fail during this loop. The first two codes bring 5 pieces of armor
            // each and the third nothing, as a code is recognised by its text and not by its id.
            // That makes the 10 expected after the restart.
            answer = Reply($"\"status\":\"ok\",\"developerData\":\"kit_guard\",\"qrCodeId\":\"{id}\"");
            Redeem(code);
        }

        host.Dispose();
        player.CrashAndRestart();
        Begin();
        ProjectManager.Instance.qrCodeUrlDomain = host.Url;
        // The server would still answer "ok", as the field answer keeps its last value. The
        // refusal must therefore come from what the player's save remembers.
        Assert.Contains("Key_CodeError", Redeem("KESTROVA"));
        Assert.Equal(before + 10, ArmorCount);

        // From here on the service accepts confirmations. Opening the menu must send what is
        // outstanding without the player's help, which empties UnconfirmedCode within 10 seconds.
        acceptsConfirmations = true;
        PlayerEnergyController.Init();
        Scene.Load("frontend_F");
        Assert.True(Game.RunUntil(() => player.Save.UnconfirmedCode == "", 10));
    }

    /// <summary>
    /// Encrypts with the key and vector from the game's own settings, so that the game can read the
    /// reply. Empty text becomes {}, which is valid JSON without a status.
    /// </summary>
    static string Reply(string inside) => CryptoUtil.EncryptData($"{{{inside}}}", Settings.Text("qrCipherKey"), Settings.Text("qrCipherVector"),
        System.Security.Cryptography.PaddingMode.PKCS7)!;

    /// <summary>
    /// A reply needs a status, and "ok" also needs a bundle that exists. Capitals in the status and
    /// blanks around the bundle's name do no harm. An error with a known errorCode gets words of
    /// its own, one without a code the general ones.
    /// </summary>
    [Theory]
    [InlineData("", "Key_SERVER_ERR_INVALID_RESP")]
    [InlineData("\"status\":\"ok\"", "Key_SERVER_ERR_NULL")]
    [InlineData("\"status\":\"ok\",\"developerData\":\"no_such_kit\"", "Key_Product_Error")]
    [InlineData("\"status\":\"OK\",\"developerData\":\" starter_hail \"", "Label_CodeGood")]
    [InlineData("\"status\":\"error\"", "Key_SERVER_ERR_INVALID_DATA")]
    [InlineData("\"status\":\"error\",\"errorCode\":\"E022\"", "Key_Valid_Email")]
    public void The_player_reads_what_became_of_the_code(string reply, string words)
    {
        answer = Reply(reply);
        ProjectManager.Instance.qrCodeUrlDomain = host.Url;
        Assert.Contains(words, Redeem("KESTROVA"));
        if (words == "Label_CodeGood")
            Assert.Contains("Key_Product_Error", Redeem("KESTROVA"));   // the player owns the bundle now, so the code isn't used up
    }
}
