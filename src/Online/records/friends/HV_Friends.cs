using Brevix;

namespace Kestrova;

/// The player's friends, in the order in which the backend tells of them.
public sealed class HV_Friends
{
    const int PageSize = 10;

    Pages? pages;

    public readonly List<HV_Friend> friendList = [];

    public int AddFriend(BXFriend? from)
    {
        if (from is null)
            return -1;
        var place = friendList.FindIndex(friend => friend.id == from.id);
        if (place < 0)
        {
            place = friendList.Count;
            friendList.Add(new());
        }
        friendList[place].CopyFrom(from);
        friendList[place].LoadPicture();
        return place;
    }

    /// Asks for all of them, or for those who play or don't. Whoever hears the answers adds them and calls Next.
    public void UpdateFriendList(BXUser player, HV_Friend_Status status)
    {
        pages?.Stop();
        var filter = status switch
        {
            HV_Friend_Status.Playing => SocialFilterMode.REGISTERED,
            HV_Friend_Status.NonPlaying => SocialFilterMode.UNREGISTERED,
            _ => SocialFilterMode.ALL,
        };
        pages = new(PageSize, (start, count) => player.FetchFriends(filter, start, count, $"{status}|||{player.id}"));
        pages.Start();
    }

    public void Next(int received) => pages?.Next(received);

    public void Clear()
    {
        pages?.Stop();
        friendList.Clear();
    }
}
