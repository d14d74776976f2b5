using Brevix;

namespace Kestrova;

/// <summary>Finding players by the attributes of their profiles, or by a name that the player has typed.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>The attributes that are searched for a typed name, one after the other.</summary>
    static readonly string[] namesOfUsers = ["name", "username", "first_name"];

    static readonly string[] fieldsOfLogins = ["device_id", "hv_device_id", "device", "hv_version", "name", "display_name"];

    sealed class UserSearch(string name, string? tag)
    {
        public readonly List<HV_User> Found = [];
        public int Step;
        public string Name => name;
        public string? Tag => tag;
    }

    UserSearch? userSearch;

    /// <summary>The profiles that the last search has found.</summary>
    public List<HV_Login> MultipleLoginProfiles { get; private set; } = [];

    partial void SubscribeToSearches()
    {
        Subscribe(Events.UserProfile.OnProfileSearchCompleted, OnProfileSearchCompleted);
        Subscribe(Events.UserProfile.OnProfileSearchFailed, (error, tag) =>
            Fail(EndUserSearch(tag) ? OnSearchUsersFailureEvent : OnSearchProfilesFailureEvent, error, tag));
        Subscribe(Events.BXManager.OnServerError, (error, tag) =>
        {
            if (error.request?.GetURL() == "profile/search")
                EndUserSearch(tag);
        });
    }

    /// <summary>Searches profiles by attributes and their values.</summary>
    public void SeachProfiles(IReadOnlyDictionary<string, string> details, List<string>? extraFields, string? tag)
    {
        if (details.Count > 0 && InitialCheck(tag))
            BXUser.Search(details, [.. (extraFields ?? []).Union(fieldsOfLogins)], tag);
    }

    /// <summary>Searches players by name. Does nothing while another search is running.</summary>
    public void SearchUsers(string name, List<string>? extraFields, string? tag)
    {
        if (userSearch != null || name == "" || !InitialCheck(tag))
            return;

        userSearch = new(name, tag);
        SearchUsers(userSearch, extraFields);
    }

    static void SearchUsers(UserSearch search, List<string>? extraFields = null) =>
        BXUser.Search(new Dictionary<string, string> { [namesOfUsers[search.Step]] = search.Name }, extraFields, search.Tag);

    bool EndUserSearch(string? tag)
    {
        if (userSearch is null || userSearch.Tag != tag)
            return false;

        userSearch = null;
        return true;
    }

    void OnProfileSearchCompleted(List<BXUser> users, string? tag)
    {
        if (userSearch is { } search && search.Tag == tag)
        {
            OnSuccess(users, tag);
            HandleFoundUsers(search, users);
            return;
        }

        MultipleLoginProfiles = [.. users.Where(user => user.deleted != true).Select(HV_Login.Create).OfType<HV_Login>()];
        MultipleLoginProfiles.ForEach(login => login.LoadPicture());
        OnSuccess(MultipleLoginProfiles, tag);
        OnSearchProfilesSuccessEvent.Raise(MultipleLoginProfiles, tag);
    }

    /// <summary>Collects what was found. If a player's visible name fits, the other attributes aren't searched.</summary>
    void HandleFoundUsers(UserSearch search, List<BXUser> users)
    {
        search.Found.AddRange(users.Select(user => HV_User.Create(user)!));
        var isOver = search.Step == 0 ? search.Found.Count > 0 : search.Step == namesOfUsers.Length - 1;
        if (!isOver)
        {
            search.Step++;
            SearchUsers(search);
            return;
        }

        userSearch = null;
        OnSearchUsersSuccessEvent.Raise(search.Found, search.Tag);
    }

    partial void ForgetSearches()
    {
        userSearch = null;
        MultipleLoginProfiles = [];
    }
}
