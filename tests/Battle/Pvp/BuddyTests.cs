/*
 * Checks that the buddy list, fed by friend list events, keeps one entry for each user name and
 * the name it first came with.
 */
namespace Kestrova.Tests;

public sealed class BuddyTests : IDisposable
{
    readonly NewPlayer player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void Each_friend_is_listed_once_as_they_were_first_heard_of()
    {
        var friends = new HV_Friends();
        var buddies = PVP_BuddyHandler.Instance.BuddyList;
        void ReceiveFriend(string id, string name)
        {
            friends.friendList.Add(new() { userName = id, name = name });
            HV_AsyncMultiplayer.OnGetFriendListSuccessEvent.Raise(friends, null);
        }
        ReceiveFriend("ada", "Ada");
        // Without this the old entry would arrive again beside the renamed one.
        friends.friendList.Clear();
        ReceiveFriend("ada", "Countess");
        ReceiveFriend("ben", "Ben");
        Assert.Equal(["Ada", "Ben"], buddies.Select(buddy => buddy.name));
    }
}
