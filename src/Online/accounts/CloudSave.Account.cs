namespace Kestrova;

public sealed partial class CloudSave
{
    /// Codes of a refusal: the account has another player, or the player another account.
    const int OtherPlayer = 10001, OtherAccount = 10003;

    /// Before the login to the account ends, which a game that is never closed has to prolong.
    const long SecondsToRenew = 30 * 86400;

    /// Proves the player to the account that he plays with. Tells why it didn't, as a key of the texts.
    public void SignInAgain(string name, string password, Action done, Action<string> failed) => StartTask(Prove(name, password, done, failed));

    Steps Prove(string name, string password, Action done, Action<string> failed)
    {
        var call = GameService.LogInByName(name, password);
        yield return Until(call);
        if (Login.From(call) is not { } login)
            failed(!call.IsAnswered ? "Label_RequireNetDesc"
                : call.Reply["code"].AsInt == ServiceCall.TooOften ? "Label_SignIn_TooOften" : "Label_SignIn_Wrong");
        else if (login.UserId != PersistentDataManager.currentPlayerId)
            failed("Label_SignIn_Other");
        else
        {
            Login.Current = login;
            GoOn();
            done();
        }
    }

    /// Ties the player to the Zuvez account that he has logged in to. If somebody plays with it already, his progress can be taken
    /// over, or replaced by this one: then there is a difference in the end. A failure comes as a key of the texts.
    public void SignIn(string account, string token, Action done, Action<string> failed) => StartTask(Enter(account, token, done, failed));

    Steps Enter(string account, string token, Action done, Action<string> failed)
    {
        var isTied = false;
        isHeld = true;
        try
        {
            while (isBusy)
                yield return Wait.NextFrame;
            var call = Login.Current is { } login ? GameService.Connect(login, account, token) : GameService.LogIn(account, token);
            yield return Until(call);
            var isOther = call.Reply["code"].AsInt == OtherAccount;
            if (!call.Succeeded && (isOther || call.Reply["code"].AsInt == OtherPlayer))
            {
                call = GameService.LogIn(account, token);
                yield return Until(call);
            }
            if (Login.From(call) is { } other && other.UserId != PersistentDataManager.currentPlayerId)
                yield return Until(StartTask(Compare(other, account)));
            else if (call.Succeeded)
            {
                Login.Current = Login.From(call) ?? Login.Current;
                PersistentDataManager.facebookId = account;
                Befriend(call);
                GoOn();
                isTied = true;
            }
            if (isTied || Difference != null)
                done();
            else
                failed(isOther && call.IsAnswered ? "Label_SignIn_Taken" : "Label_RequireNetDesc");
        }
        finally
        {
            isHeld = false;
        }
    }

    /// Before the player goes on as another: their places in running events go along, and events that are over pay.
    public void TakeAlong(Login next, Action done, Action failed) => StartTask(Bring(next, done, failed));

    Steps Bring(Login next, Action done, Action failed)
    {
        if (Login.Current is { } former && former.UserId != next.UserId)
        {
            var call = GameService.TakeAlong(next, former);
            yield return Until(call);
            if (!call.Succeeded && !call.IsUnheardOf)
            {
                failed();
                yield break;
            }
        }
        LastPrizes.Collect(done, failed);   // last: an event that ended in between would neither go along nor pay
    }

    /// The friends of the account who play, too.
    static void Befriend(ServiceCall call) => PersistentDataManager.UpdateFriendsList([.. call.Reply["friends"].AsArray.Select(friend =>
        new PlayerFriend(friend["user"].AsString ?? "", friend["name"].AsString ?? "", friend["facebook"].AsString ?? ""))]);

    /// Those that he has made elsewhere, too. Whoever asks for them stays logged in to his account.
    Steps RefreshFriends(Login login)
    {
        if (FacebookManager.Account is not { } account || !PersistentDataManager.PlayerConnectedToFacebook())
            yield break;
        var call = GameService.GetFriends(login, account.Id, account.Token);
        yield return Until(call);
        if (!call.Succeeded)
            yield break;
        Befriend(call);
        if (FacebookManager.Account is { } now && now.Token == account.Token && long.TryParse(call.Reply["expires_at"].AsString, out var expiry))
            FacebookManager.Account = now with { Expiry = expiry };
    }
}
