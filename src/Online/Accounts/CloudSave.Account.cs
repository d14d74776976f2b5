namespace Kestrova;

public sealed partial class CloudSave
{
    /// <summary>The code of a refused login when the account belongs to another player.</summary>
    const int OtherPlayerCode = 10001;

    /// <summary>The code of a refused login when the player has another account.</summary>
    const int OtherAccountCode = 10003;

    /// <summary>The reason of a refusal when the login to the account has ended, or the services have lost it.</summary>
    const string AccountLoginRefusedReason = "Log in to the account first";

    const string HasLostAccountKey = "has_lost_account";

    /// <summary>In seconds. A login to an account is renewed when it ends within this time. Otherwise it would end in a game that is never closed.</summary>
    const long RenewalThreshold = 30 * 86400;

    /// <summary>Logs a signed-out player in to their account again. After a failure, <paramref name="failed"/> gets the key of a text that says why.</summary>
    public void SignInAgain(string name, string password, Action done, Action<string> failed) => StartTask(LogInAgain(name, password, done, failed));

    Steps LogInAgain(string name, string password, Action done, Action<string> failed)
    {
        var call = GameService.LogInByName(name, password);
        yield return Until(call);
        if (Login.FromReply(call) is not { } login)
            failed(GetFailureKey(call));
        else if (login.UserId != PersistentDataManager.currentPlayerId)
            failed("Label_SignIn_Other");
        else
        {
            Login.Current = login;
            RestartSync();
            done();
        }
    }

    /// <summary>
    /// Lets the player go on without an account that they can't log in to any more. They keep their progress. The services may have lost
    /// the account, as after a return to an earlier backup.
    /// </summary>
    public void LeaveAccount()
    {
        FacebookManager.Logout();
        PersistentDataManager.SetPlayerLoggedOutOfFacebook();
        RestartSync();
    }

    /// <summary>True if the player's progress was deleted from their account elsewhere, and they haven't been told yet.</summary>
    public static bool HasLostAccount
    {
        get => Prefs.Has(HasLostAccountKey);
        set
        {
            if (value)
                Prefs.Set(HasLostAccountKey, 1);
            else
                Prefs.Delete(HasLostAccountKey);
        }
    }

    static string GetFailureKey(ServiceCall call)
    {
        if (!call.IsAnswered)
            return "Label_RequireNetDesc";

        var isTooOften = call.Reply["code"].AsInt == ServiceCall.RateLimitedCode;
        return isTooOften ? "Label_SignIn_TooOften" : "Label_SignIn_Wrong";
    }

    /// <summary>
    /// Connects the player to the Zuvez account that they have logged in to. If the account belongs to another player, <see cref="Difference"/> is set:
    /// the player can then load its progress or replace it. After a failure, <paramref name="failed"/> gets the key of a text that says why.
    /// </summary>
    public void SignIn(string account, string token, Action done, Action<string> failed) => StartTask(ConnectAccount(account, token, done, failed));

    Steps ConnectAccount(string account, string token, Action done, Action<string> failed)
    {
        var isLinked = false;
        isUploadPaused = true;
        try
        {
            while (isBusy)
                yield return Wait.NextFrame;

            var call = Login.Current is { } login ? GameService.ConnectAccount(login, account, token) : GameService.LogIn(account, token);
            yield return Until(call);
            var hasOtherAccount = call.Reply["code"].AsInt == OtherAccountCode;
            if (!call.Succeeded && (hasOtherAccount || call.Reply["code"].AsInt == OtherPlayerCode))
            {
                call = GameService.LogIn(account, token);
                yield return Until(call);
            }

            if (Login.FromReply(call) is { } other && other.UserId != PersistentDataManager.currentPlayerId)
                yield return Until(StartTask(Compare(other, account)));
            else if (call.Succeeded)
            {
                Login.Current = Login.FromReply(call) ?? Login.Current;
                PersistentDataManager.facebookId = account;
                StoreFriends(call);
                RestartSync();
                isLinked = true;
            }

            if (isLinked || Difference != null)
                done();
            else
                failed(hasOtherAccount && call.IsAnswered ? "Label_SignIn_Taken" : "Label_RequireNetDesc");
        }
        finally
        {
            isUploadPaused = false;
        }
    }

    /// <summary>
    /// Call this before the player changes to the login <paramref name="next"/>. Moves their entries in running events there, and pays the prizes
    /// of past events.
    /// </summary>
    public void CarryOverEvents(Login next, Action done, Action failed) => StartTask(CarryOver(next, done, failed));

    Steps CarryOver(Login next, Action done, Action failed)
    {
        if (Login.Current is { } former && former.UserId != next.UserId)
        {
            var call = GameService.CarryOverEntries(next, former);
            yield return Until(call);
            if (!call.Succeeded && !call.IsUnsupported)
            {
                failed();
                yield break;
            }
        }

        UnpaidPrizes.Collect(done, failed);   // last, so that an event that has ended meanwhile pays, too
    }

    /// <summary>Stores the account's friends who play the game.</summary>
    static void StoreFriends(ServiceCall call) => PersistentDataManager.UpdateFriendsList([.. call.Reply["friends"].AsArray.Select(friend =>
        new PlayerFriend(friend["user"].AsString ?? "", friend["name"].AsString ?? "", friend["facebook"].AsString ?? ""))]);

    /// <summary>Fetches the account's friends, including those added on other machines. This also prolongs the login to the account.</summary>
    Steps RefreshFriends(Login login)
    {
        if (FacebookManager.Account is not { } account || !PersistentDataManager.PlayerConnectedToFacebook())
            yield break;

        var call = GameService.GetFriends(login, account.Id, account.Token);
        yield return Until(call);
        if (call.Reason == AccountLoginRefusedReason && FacebookManager.Account?.Token == account.Token)
            FacebookManager.Logout();   // the settings then offer to log in again

        if (!call.Succeeded)
            yield break;

        StoreFriends(call);
        if (FacebookManager.Account is not { } currentAccount || currentAccount.Token != account.Token)
            yield break;   // the player has logged out of the account meanwhile

        if (long.TryParse(call.Reply["expires_at"].AsString, out var expiry))
            FacebookManager.Account = currentAccount with { Expiry = expiry };
    }
}
