namespace Kestrova;

/// <summary>A request to the service that keeps the Zuvez accounts. Once it has ended, there is a reply, even after a failure.</summary>
public sealed class AccountCall : IOperation
{
    const float RequestTimeout = 30;

    readonly WebRequest request;

    /// <summary>Without fields it is a GET request.</summary>
    AccountCall(string path, ZuvezAccount? account, params (string Name, string Value)[] fields)
    {
        var address = OnlineServices.Resolve(Settings.Text("accountUrl")) + path;
        (string, string)[] headers = account is null ? [] : [("Authorization", "Bearer " + account.Token)];
        request = fields.Length == 0
            ? Web.Get(address, RequestTimeout, headers)
            : Web.Post(address, fields.Select(field => KeyValuePair.Create(field.Name, field.Value)), RequestTimeout, headers);
    }

    public bool HasEnded => request.HasEnded;
    public bool Succeeded => request.Succeeded;

    /// <summary>The service has refused the request.</summary>
    public bool IsRefused => request.Failure == WebFailure.ErrorStatus;

    /// <summary>Refused by the rate limit; the same request may succeed later.</summary>
    public bool IsRateLimited => Reply["error"]["code"].AsInt == ServiceCall.RateLimitedCode;

    public GenericDTO Reply => field ??= new(request.Text);

    public static AccountCall Register(string name, string password) => new("new", null, ("name", name), ("password", password));
    public static AccountCall LogIn(string name, string password) => new("login", null, ("name", name), ("password", password));

    public static AccountCall GetDetails(ZuvezAccount account) => new("me", account);

    /// <summary>The account's friends: players added by the names of their accounts.</summary>
    public static AccountCall GetFriends(ZuvezAccount account) => new("me/friends", account);
    public static AccountCall AddFriend(ZuvezAccount account, string name) => new("friends", account, ("name", name));

    /// <summary>Sends a score; the account keeps only its best one, which friends can read.</summary>
    public static AccountCall SendScore(ZuvezAccount account, int score) => new("me/scores", account, ("score", $"{score}"));
    public static AccountCall GetScores(ZuvezAccount account, string user) => new($"{user}/scores", account);
}
