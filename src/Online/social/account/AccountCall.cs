namespace Kestrova;

/// One question to whoever keeps the Zuvez accounts. Once it has ended there is a reply, whatever came of it.
public sealed class AccountCall : IOperation
{
    const float Patience = 30;

    readonly WebRequest question;

    /// Without fields it only asks.
    AccountCall(string path, ZuvezAccount? account, params (string Name, string Value)[] fields)
    {
        var address = OnlineServices.Resolve(Settings.Text("accountUrl")) + path;
        (string, string)[] proof = account is null ? [] : [("Authorization", "Bearer " + account.Token)];
        question = fields.Length == 0
            ? Web.Get(address, Patience, proof)
            : Web.Post(address, fields.Select(field => KeyValuePair.Create(field.Name, field.Value)), Patience, proof);
    }

    public bool Ended => question.Ended;
    public bool Succeeded => question.Succeeded;

    /// Somebody said no.
    public bool IsRefused => question.Failure == WebFailure.Refusal;

    /// Not for what was asked, but for how often.
    public bool IsTooOften => Reply["error"]["code"].AsInt == ServiceCall.TooOften;

    public GenericDTO Reply => field ??= new(question.Text);

    public static AccountCall Register(string name, string password) => new("new", null, ("name", name), ("password", password));
    public static AccountCall LogIn(string name, string password) => new("login", null, ("name", name), ("password", password));

    public static AccountCall GetDetails(ZuvezAccount account) => new("me", account);

    /// Friends are the players whom one has added by the names of their accounts.
    public static AccountCall GetFriends(ZuvezAccount account) => new("me/friends", account);
    public static AccountCall AddFriend(ZuvezAccount account, string name) => new("friends", account, ("name", name));

    /// Only the best one counts. Those of friends can be read.
    public static AccountCall SendScore(ZuvezAccount account, int score) => new("me/scores", account, ("score", $"{score}"));
    public static AccountCall GetScores(ZuvezAccount account, string whose) => new($"{whose}/scores", account);
}
