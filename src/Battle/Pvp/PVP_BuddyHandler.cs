namespace Kestrova;

/// <summary>Nothing in the game uses this. Friends whom the player can ask to a match: those among the pilots, and those of the Zuvez account.</summary>
public sealed class PVP_BuddyHandler
{
    static readonly PerGame<PVP_BuddyHandler> self = new();

    public static PVP_BuddyHandler Instance => self.Value;

    public PVP_BuddyHandler()
    {
        HV_AsyncMultiplayer.OnGetFriendListSuccessEvent.Add(OnGetFriendListSuccessEvent);
        AccountFriends.LoadFriendsSuccess.Add(() => Friends_FB = AccountFriends.Friends);
    }

    /// <summary>Friends in the order in which they were first heard of.</summary>
    public List<PVP_Buddy> BuddyList { get; } = [];
    public IReadOnlyList<FBFriend> Friends_FB { get; private set; } = [];

    static HV_AsyncMultiplayer? Online => HV_AsyncMultiplayer.IsInitialized ? HV_AsyncMultiplayer.Instance : null;

    public static void FetchFriends()
    {
        if (Online != null)
            HV_Player.Current?.friends.UpdateFriendList(HV_Friend_Status.All);
    }

    public static void FetchFriends_FB()
    {
        if (PersistentDataManager.PlayerConnectedToFacebook())
            AccountFriends.GetFriends();
    }

    /// <summary>Adds friends who are new. The list comes page by page, each time with those before.</summary>
    void OnGetFriendListSuccessEvent(HV_Friends friends, string? tag) =>
        BuddyList.AddRange(friends.friendList.DistinctBy(friend => friend.userName).Where(friend => !BuddyList.Exists(buddy => buddy.id == friend.userName))
            .Select(friend => new PVP_Buddy(friend.name, friend.firstName, friend.lastName, friend.userName, null)).ToList());

    /// <summary>Asks players, by their user names, to become friends.</summary>
    public static void SendBuddyRequest(IReadOnlyCollection<string> ids)
    {
        if (ids.Count > 0)
            Online?.SendFriendRequests([.. ids.Select(id => new HV_User { userName = id })], null);
    }
}
