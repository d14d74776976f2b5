/*
 * Sends invitations to the backend and reports which invitation brought a user. Both methods check
 * their arguments before they build a request, so bad input throws to the caller, while a failed
 * request goes to the failure signal. On success the reply is read first, and the action that the
 * callback returns raises the signal.
 */
namespace Brevix;

public sealed partial class BXManager
{
    /// <summary>Invites users to the game. Each is a map of a mode and an id.</summary>
    public static void InviteUsers(BXUser inviter, List<IReadOnlyDictionary<string, string>>? invitees, string? TAG = null)
    {
        Require(inviter, "inviter");
        if (invitees is not { Count: > 0 })
            throw new ArgumentException("invitees list cannot be empty");

        BXRequest.Post($"invites/{inviter}/send", TAG).Add("to", invitees).Send(Events.Invites.OnInviteUsersFailed, reply =>
        {
            var invited = ReadUsers(reply, "new_invites");
            var alreadyInvited = ReadUsers(reply, "already_invited");
            var players = ReadUsers(reply, "existing_users");
            return () => Events.Invites.OnInviteUsersSuccess.Raise(invited, alreadyInvited, players, TAG);
        });
    }

    /// <summary>
    /// A key that the reply lacks gives an empty list, so listeners get three lists even if the
    /// server names only one group.
    /// </summary>
    static List<BXUser> ReadUsers(JsonMap reply, string key) => !reply.ContainsKey(key) ? [] : reply.GetList<JsonMap>(key)
        .ConvertAll(data => new BXUser(data.GetNullable<string>("mode"), data.GetNullable<string>("id")));

    /// <summary>Tells the backend that this user came by an invitation.</summary>
    public static void TrackInvite(BXUser user, string tracking_code, string? TAG = null)
    {
        Require(user, "user");
        Require(tracking_code, "invite tracking code");
        BXRequest.Get($"invites/trackback/{tracking_code}", TAG)
            .Add("mode", user.mode)
            .Add("id", user.id)
            .Send(Events.Invites.OnInviteTrackbackFailed,
                _ => () => Events.Invites.OnInviteTrackbackSuccess.Raise(user, tracking_code, TAG));
    }
}
