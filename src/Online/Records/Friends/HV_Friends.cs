using Brevix;

namespace Kestrova;

/// <summary>The player's friends, in the backend's order.</summary>
public sealed class HV_Friends
{
    const int PageSize = 10;

    Pages? pages;

    public readonly List<HV_Friend> friendList = [];

    public int AddFriend(BXFriend? from)
    {
        if (from is null)
            return -1;

        var index = friendList.FindIndex(friend => friend.id == from.id);
        if (index < 0)
        {
            index = friendList.Count;
            friendList.Add(new());
        }

        friendList[index].CopyFrom(from);
        friendList[index].LoadPicture();
        return index;
    }

    /// <summary>Fetches all friends with this status, page by page. Nothing in the game reads the requests' tag.</summary>
    public void UpdateFriendList(HV_Friend_Status status)
    {
        StopAutoUpdate();
        pages = new(PageSize, (start, count) =>
            HV_AsyncMultiplayer.Instance?.GetFriendList(status, start, count, tag: $"{status}|||{HV_Player.Current?.userName}"));
        pages.Start();
    }

    /// <summary>Stops fetching further pages of the list.</summary>
    public void StopAutoUpdate() => pages?.Stop();

    /// <summary>Fetches the next page, if this one was full.</summary>
    internal void FetchNextPage(int receivedCount) => pages?.FetchNext(receivedCount);

    public void Clear()
    {
        StopAutoUpdate();
        friendList.Clear();
    }
}
