namespace Brevix;

public sealed partial class BXManager
{
    /// <summary>Ends a friendship for both users. <paramref name="confirm"/> is only sent along: the services don't read it.</summary>
    public static void Unfriend(BXUser actor, BXUser friend, bool confirm = false, string? TAG = null)
    {
        Require(friend, "Friend's");
        BXRequest.Post($"social/graph/{actor}/friend_requests/unfriend", TAG)
            .Add("confirm", confirm)
            .AddUser("friend", friend)
            .Send(Events.Social.OnUnfriendFailed, _ => () => Events.Social.OnUnfriendCompleted.Raise(actor, friend, TAG));
    }
}
