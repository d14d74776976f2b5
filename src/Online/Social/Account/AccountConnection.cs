namespace Kestrova;

/// <summary>Connects the player to a Zuvez account.</summary>
public static class AccountConnection
{
    /// <summary>The ids of all accounts that were connected on this machine, separated by commas.</summary>
    public const string KnownAccountsKey = "HasEverLoggedIntoFB";

    /// <summary>
    /// Logs in to an account, or creates it first, and connects the player to it. If the account belongs to another player, CloudSave.Difference
    /// is set. A failure changes nothing; <paramref name="failed"/> gets the key of a text that says why.
    /// </summary>
    public static void Connect(string name, string password, bool isNew, Action done, Action<string> failed) =>
        CloudSave.Instance!.StartTask(LogInAndConnect(name, password, isNew, done, failed));

    static string GetFailureKey(AccountCall login, bool isNew)
    {
        if (!login.IsRefused)
            return "Label_RequireNetDesc";

        if (login.IsRateLimited)
            return "Label_SignIn_TooOften";

        return isNew ? "Label_Account_Refused" : "Label_SignIn_Wrong";
    }

    static Steps LogInAndConnect(string name, string password, bool isNew, Action done, Action<string> failed)
    {
        var login = isNew ? AccountCall.Register(name, password) : AccountCall.LogIn(name, password);
        yield return Wait.Until(login);
        if (isNew && login.IsRefused)
        {
            var existingLogin = AccountCall.LogIn(name, password);
            yield return Wait.Until(existingLogin);
            login = existingLogin.Succeeded ? existingLogin : login;   // the player has created it before, and the reply got lost
        }

        if (!login.Succeeded)
        {
            failed(GetFailureKey(login, isNew));
            yield break;
        }

        yield return Wait.Until(CloudSave.Instance!.StartTask(LoadAccount(login)));
        if (FacebookManager.Account is not { } account)
        {
            failed("Server_error_Msg");
            yield break;
        }

        CloudSave.Instance!.SignIn(account.Id, account.Token, () =>
        {
            MessageManagerScript.IncStatEvent("FaceBookLogin", 1, UniqueUnitType.None);
            if (CloudSave.Instance.Difference is null)
                FinishConnection();

            done();
        }, reason =>
        {
            FacebookManager.Logout();
            failed(reason);
        });
    }

    /// <summary>The login to the account has expired on this machine, as it does after a long time without a game.</summary>
    public static bool HasExpired => PersistentDataManager.PlayerConnectedToFacebook() && !FacebookManager.LoggedIn;

    /// <summary>Keeps the account's login on this machine after the player has logged in to the services again.</summary>
    public static void Remember(string name, string password) => CloudSave.Instance!.StartTask(LoadAccount(AccountCall.LogIn(name, password)));

    static Steps LoadAccount(AccountCall login)
    {
        yield return Wait.Until(login);
        if (!login.Succeeded || login.Reply["id"].AsString is not { } id || login.Reply["access_token"].AsString is not { } token
            || !long.TryParse(login.Reply["expires_at"].AsString, out var expiry))
            yield break;

        var account = new ZuvezAccount(id, token, expiry);
        var details = AccountCall.GetDetails(account);
        yield return Wait.Until(details);
        var reply = details.Reply;
        FacebookManager.Account = account with
        {
            Name = reply["name"].AsString ?? "",
            FirstName = reply["first_name"].AsString ?? "",
            LastName = reply["last_name"].AsString ?? "",
            Email = reply["email"].AsString ?? "",
        };
    }

    static void FinishConnection()
    {
        PersistentDataManager.facebookName = FacebookManager.Account!.Name;
        Rudid_Analytics_Adapter.TrackFacebookEvent("FB_Connect_Success");
        LinkBackend();
        MessageManagerScript.RefreshSocial();
    }

    /// <summary>Links the account at the backend, so that friends find the player there.</summary>
    public static void LinkBackend()
    {
        if (HV_AsyncMultiplayer.IsInitialized && PersistentDataManager.PlayerConnectedToFacebook() && FacebookManager.Account is { } account
            && !HV_Player.Current!.IsFBLinkedWith(account.Id))
            HV_AsyncMultiplayer.Instance!.LinkFBAccount(account.Id, account.Email, PersistentDataManager.GetPictureUrl() ?? "", account.FirstName, account.LastName, null);
    }

    /// <summary>True when this account is connected for the first time on this machine.</summary>
    public static bool TryRememberAccount()
    {
        var knownIds = Prefs.GetText(KnownAccountsKey);
        var id = FacebookManager.Account?.Id ?? "";
        if (id == "" || knownIds.Split(',').Contains(id))
            return false;

        Prefs.Set(KnownAccountsKey, knownIds == "" ? id : $"{knownIds},{id}");
        return true;
    }
}
