/*
 * Searches for opponents in two ways: FindOpponents asks for a range of players and the user's
 * friends, while FindRandomOpponents leaves the choice to the server. Both parse the reply in the
 * function given to Send, using GetFoundUsers and ReadOpponent, and then raise a signal in
 * Events.Lobby with the caller's TAG.
 */
namespace Brevix;

public sealed partial class BXManager
{
    public static void FindOpponents(BXUser user, LobbyFilter filter = LobbyFilter.LEVEL, float delta = 3, int start = 0,
        int limit = 10, string? TAG = null) =>
        BXRequest.Get($"lobby/{user}", TAG)
            .Add("compare", filter)
            .Add("delta", delta)
            .Add("start", start)
            .Add("limit", limit)
            .Send(Events.Lobby.OnOppnSearchFailed, reply =>
            {
                var opponents = GetFoundUsers(reply, "all").ConvertAll(ReadOpponent);
                // Friends aren't read by ReadOpponent, because a BXFriend also needs its own id
                // and the user whose friend it is.
                var friends = GetFoundUsers(reply, "friends").ConvertAll(data => BXFriend.Read(data, data.Get<string>("id"), user));
                return () => Events.Lobby.OnOppnsFound.Raise(opponents, friends, TAG);
            });

    /// <summary>
    /// Lets the server choose opponents whose value differs by up to <paramref name="delta"/>, or else up to <paramref name="epsilon"/>.
    /// This may take 60 s, and isn't retried.
    /// </summary>
    public static void FindRandomOpponents(BXUser user, LobbyFilter filter = LobbyFilter.LEVEL, float delta = 3,
        float epsilon = 5, int limit = 5, bool exclude_friends = false, bool online_only = false,
        IReadOnlyDictionary<string, string>? custom_queries = null, string? TAG = null)
    {
        var request = BXRequest.Get($"lobby/{user}/random", TAG);
        // Both settings must be made before Send, which ends the chain below.
        request.Tries = 1;
        request.Timeout = 60;
        request.Add("compare", filter)
            .Add("delta", delta)
            .Add("epsilon", epsilon)
            .Add("limit", limit)
            .Add("exclude_friends", exclude_friends)
            .Add("online_only", online_only ? true : null)
            .AddEach(custom_queries)
            .Send(Events.Lobby.OnRandomOppnSearchFailed, reply =>
            {
                var opponents = GetFoundUsers(reply, "random").ConvertAll(ReadOpponent);
                return () => Events.Lobby.OnRandomOppnsFound.Raise(opponents, TAG);
            });
    }

    /// <summary>
    /// Each group wraps its users in "data", as in {"random": {"data": [...]}}.
    /// </summary>
    static List<JsonMap> GetFoundUsers(JsonMap reply, string group) => reply.Get<JsonMap>(group).GetList<JsonMap>("data");

    /// <summary>
    /// Scores and flags have update methods of their own. The names excluded at the end are those
    /// already dealt with, so that they don't become attributes as well; a field that gets its own
    /// handling here belongs in that list, too.
    /// </summary>
    static BXUser ReadOpponent(JsonMap data)
    {
        var user = new BXUser(data.Find<string>("mode"), data.Find<string>("id"));
        user.update_scores(data);
        user.update_flags(data);
        user.SetAttributesFrom(data, except: ["mode", "id", "profile_scores", "is_bot", "deleted", "locked"]);
        return user;
    }
}
