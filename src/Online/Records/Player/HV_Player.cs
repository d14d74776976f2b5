using Brevix;

namespace Kestrova;

/// <summary>The player who is logged in to the backend.</summary>
public sealed partial class HV_Player
{
    sealed class Slot
    {
        public HV_Player? Player;
    }

    static readonly PerGame<Slot> slot = new();

    /// <summary>Null while nobody is logged in.</summary>
    public static HV_Player? Current { get => slot.Value.Player; set => slot.Value.Player = value; }

    public static bool IsMe(string? userName) => !string.IsNullOrEmpty(userName) && userName == Current?.userName;

    /// <summary>The player as others see them.</summary>
    public readonly HV_User user = new();
    public readonly HV_Wallet wallet = new();
    public readonly HV_Sessions sessions = new();
    public readonly HV_Leagues leagues = new();
    public readonly HV_Friends friends = new();
    public readonly HV_FriendRequests friendRequests = new();
    public readonly HV_GiftRequests giftRequests = new();
    public readonly HV_Gifts gifts = new();
    public readonly HV_Rewards rewards = new();
    public HV_Login? login;

    /// <summary>The backend's own id for the player.</summary>
    public string bx_id = "";
    public string prevUserName = "";

    /// <summary>Not a name, but how the player's name is shown: a member of <see cref="HV_DisplayName"/>.</summary>
    public string display_name = "";

    /// <summary>In seconds since 1970.</summary>
    public long loggedInOn;

    /// <summary>In seconds since 1970; 0 for a player without a clan.</summary>
    public long recentClanJoinedTimestamp;

    /// <summary>The player's unique id, not the name that others see.</summary>
    public string userName => user.userName;
    public string FB_ID => login?.FB_ID ?? "";
    public string GP_ID => login?.GP_ID ?? "";
    public bool IsFBLinked => FB_ID != "";
    public bool IsGPLinked => GP_ID != "";
    public bool IsFBLinkedWith(string? id) => IsFBLinked && id == FB_ID;
    public bool IsGPLinkedWith(string? id) => IsGPLinked && id == GP_ID;

    /// <summary>Copies the profile. Leagues and events are read only the first time: afterwards this game's data are newer.</summary>
    public void CopyFrom(BXUser from)
    {
        var isFirst = userName == "";
        user.CopyFrom(from);
        if (isFirst)
        {
            existingLeagues = new(user.existingLeagues);
            existingEventsData = new(user.existingEventsData);
            clanMiscData = new(user.clanMiscData);
        }

        if (from.attribs.GetValueOrDefault("prev_username") is { Length: > 0 } before && before != userName)
            prevUserName = before;

        bx_id = from.bx_id ?? bx_id;
        display_name = from.attribs.GetValueOrDefault("display_name") ?? display_name;
        login ??= new();
        login.CopyFrom(from);
        wallet.CopyFrom(from.wallet);
        sessions.userName = userName;
    }

    /// <summary>Returns <see cref="user"/>, the same object each time, with its dictionaries updated.</summary>
    public HV_User CreateUser()
    {
        Copy(existingLeagues, user.existingLeagues);
        Copy(existingEventsData, user.existingEventsData);
        Copy(clanMiscData, user.clanMiscData);
        return user;

        static void Copy(OrderedDictionary<string, string> from, OrderedDictionary<string, string> to)
        {
            to.Clear();
            foreach (var (key, value) in from)
                to[key] = value;
        }
    }

    public BXUser GetBXUser() => user.GetBXUser();

    public void UpdateAttribute(string key, string value, string? tag = null) => user.UpdateAttribute(key, value, tag);

    /// <summary>Marks the player as a hacker, so that boards can leave them out.</summary>
    public void SetHacker()
    {
        var otherRoles = user.roles.Split(',', StringSplitOptions.RemoveEmptyEntries).Where(role => role != "hacker");
        UpdateAttribute("roles", string.Join(',', otherRoles.Append("hacker")), "hacker");
        user.bIsHacker = true;
    }

    /// <summary>Loads the picture from a new address.</summary>
    public void LoadPicture(string url)
    {
        if (url == "")
            return;

        user.picUrl = url;
        user.LoadPicture(bForced: true);
    }

    /// <summary><paramref name="delta"/> is in seconds.</summary>
    public void Update(double delta)
    {
        leagues.Update(delta);
        giftRequests.Update(delta);
    }
}
