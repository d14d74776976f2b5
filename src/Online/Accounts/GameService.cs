namespace Kestrova;

/// <summary>All requests to the game's own service. The service prescribes the names of the fields.</summary>
public static class GameService
{
    /// <summary>Succeeds when logins and saves work.</summary>
    public static ServiceCall CheckConnection() => new("connection/connection_check/", null, [("test", "test")]);

    /// <summary>Logs in without an account. An installation is always the same player until that player gets an account.</summary>
    public static ServiceCall LogInAsGuest() => LogInAsGuest(InstallationId.Get(), InstallationId.Secret);

    /// <summary>"K4_" marks the id as that of an installation.</summary>
    internal static ServiceCall LogInAsGuest(string installation, string secret) =>
        new("user/login/unregistered/", null, [("uid", "K4_" + installation)], ("Installation-Secret", secret));

    // With a Zuvez account, by name and password.
    public static ServiceCall Register(AccountForm form) => new("user/register/", null, form.Fields);

    /// <summary>Creates an account, and connects the player to it.</summary>
    public static ServiceCall ConnectNewAccount(Login login, AccountForm form) => new("user/connect/", login, form.Fields);

    public static ServiceCall LogInByName(string name, string password) =>
        new("user/login/", null, [("username", name), ("password", password)]);

    // With a Zuvez account that the player has already logged in to.
    public static ServiceCall LogIn(string account, string token) => new("user/login/facebook/", null, ToAccountFields(account, token));
    public static ServiceCall ConnectAccount(Login login, string account, string token) => new("user/connect/facebook/", login, ToAccountFields(account, token));
    public static ServiceCall GetFriends(Login login, string account, string token) => new("user/friends/facebook/", login, ToAccountFields(account, token));

    /// <summary>Moves the player's entries in running events from their former login to the next login.</summary>
    public static ServiceCall CarryOverEntries(Login next, Login former) => new("user/take_along/", next, [("former_skey", former.Key)]);

    static (string, string)[] ToAccountFields(string account, string token) => [("facebook_id", account), ("access_token", token)];

    public static ServiceCall Save(Login login, string save)
    {
        var secretWord = Settings.Text("saveWord");
        return new("game/player/save_game/", login, Fields());

        // Runs on the request's thread, since packing a save takes long.
        IEnumerable<(string, string)> Fields()
        {
            yield return ("game_state", SavePackage.Pack(login.UserId, save, secretWord));
        }
    }

    public static ServiceCall Load(Login login) => new("game/player/load_game/", login, []);

    /// <summary>Asks whether progress with this <paramref name="token"/> continues the newest save on the services.</summary>
    public static ServiceCall CheckSaveToken(Login login, string token) => new("game/player/match_version/", login, [("version_token", token)]);

    /// <summary>Nothing in the game uses this, since its tables are shipped with it. The random number at the end keeps caches from answering.</summary>
    public static ServiceCall GetStaticGameData() =>
        new($"game/data/get_game_static_data/?v={PluginKeyMaster.Instance.CurrentGameVersion}{Game.Current.Random.Next(1, 24)}");

    // Gifts and the like. They stay on the service until the receiver takes them.
    public static ServiceCall SendPlayerMessage(Login login, string to, string message) =>
        new("gifts/send_gift/", login, [("to", to), ("data", message)]);
    public static ServiceCall ListPlayerMessages(Login login) => new("gifts/get_gifts/", login, []);
    public static ServiceCall TakePlayerMessage(Login login, string id) => new("gifts/accept_gift/", login, [("gift_id", id)]);
    public static ServiceCall TakePlayerMessages(Login login, IEnumerable<string> ids) => new("gifts/accept_gifts/", login, [.. ids.Select(id => ("gift_ids", id))]);

    // The scoreboards of missions. 'playerJson' holds the name and picture shown beside the score.
    public static ServiceCall SendScore(Login login, string mission, int score, string playerJson) =>
        new("scoreboard/set_score/", login, [("scoreboard", mission), ("score", $"{score}"), ("meta", playerJson)]);
    public static ServiceCall GetScores(Login login, string mission) => new("scoreboard/get_scores/", login, [("scoreboard", mission)]);
    public static ServiceCall GetScores(Login login, string mission, string[] players) =>
        new("scoreboard/friends/", login, [("scoreboard", mission), .. players.Select(player => ("friends", player))]);

    /// <summary>Reads or writes single records on the service, for the developers' console.</summary>
    internal static ServiceCall CallRecordStore(Login login, (string, string)[] fields) => new("store/", login, fields);

    public static ServiceCall DeleteSave(Login login) => new("game/player/delete_game/", login, []);
    public static ServiceCall DeleteScores(Login login) => new("scoreboard/delete_user/", login, []);
    public static ServiceCall DeletePlayer(Login login) => new("user/delete/", login, []);
}
