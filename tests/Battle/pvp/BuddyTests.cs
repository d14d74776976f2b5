/*
 * Raises the friend list event repeatedly and checks that the buddy list keeps one entry per user
 * name.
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
        void Hear(string id, string name)
        {
            friends.friendList.Add(new() { userName = id, name = name });
            HV_AsyncMultiplayer.OnGetFriendListSuccessEvent.Raise(friends, null);
        }
        Hear("ada", "Ada");
        // Ada's id now returns under another name, and once more together with Ben's; the first
        // name must stay.
        friends.friendList.Clear();
        Hear("ada", "Countess");
        Hear("ben", "Ben");
        Assert.Equal(["Ada", "Ben"], buddies.Select(buddy => buddy.name));
    }
}
