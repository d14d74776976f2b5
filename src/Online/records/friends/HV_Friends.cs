using Brevix;

namespace Kestrova;

/// The player's friends, in the backend's order.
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

    /// Fetches all friends with this status, page by page.
    public void UpdateFriendList(HV_Friend_Status status)
    {
        StopAutoUpdate();
        pages = new(PageSize, (start, count) =>
            HV_AsyncMultiplayer.Instance?.GetFriendList(status, start, count, $"{status}|||{HV_Player.Current?.userName}"));
        pages.Start();
    }

    public void StopAutoUpdate() => pages?.Stop();

    /// Fetches the next page, if this one was full.
    internal void Next(int received) => pages?.Next(received);

    public void Clear()
    {
        StopAutoUpdate();
        friendList.Clear();
    }
}
