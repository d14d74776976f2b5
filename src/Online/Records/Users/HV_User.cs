using System.Globalization;
using Brevix;

namespace Kestrova;

/// <summary>A player as others see them: the logged-in one, an opponent, a friend, a member of the clan, or a row of a board.</summary>
public sealed class HV_User : PicturedRecord
{
    /// <summary>The start of the names of attributes that hold the game's own data.</summary>
    public const string GameDataPrefix = "gameData_";

    /// <summary>The player's unique id, not the name that others see.</summary>
    public string userName = "";

    /// <summary>Nothing in the game reads this attribute of the profile.</summary>
    public string group = "";
    public string roles = "";
    public string firstName = "";
    public string lastName = "";
    public string name = "";
    public string email = "";
    public string country = "";
    public string language = "";
    public string FB_ID = "";
    public string clanId = "";
    public string clanName = "";

    /// <summary>The name of an emblem that the game draws, or the address of a picture.</summary>
    public string picUrl = "";
    public string customData = "";
    public string extras = "";

    /// <summary>The player's group on boards of live events that are divided into groups. It has nothing to do with clans.</summary>
    public string event_group_id = "";
    public ClanRole clanRole;
    public double latitude;
    public double longitude;
    public bool bDeleted;
    public bool bLocked;
    public bool bIsGuest;
    public bool bIsBot;
    public bool bIsClanOwner;
    public bool bIsHacker;
    public HV_GameData? gameData;
    public HV_ProfileScores? profileScores;

    /// <summary>The leagues that the player has joined, by type of league.</summary>
    public readonly OrderedDictionary<string, string> existingLeagues = [];

    /// <summary>The player's saved progress in live events, by the league's id.</summary>
    public readonly OrderedDictionary<string, string> existingEventsData = [];

    /// <summary>What the player last knew of their clan: its id and name, their role, and the time of the newest news.</summary>
    public readonly OrderedDictionary<string, string> clanMiscData = [];

    readonly HashSet<string> channels = [];

    public BXUser? bxUser { get; private set; }
    public BXClan? clan { get; private set; }

    public bool IsFBLinked => FB_ID != "";
    public bool HasJoinedClan => clanId != "";

    protected override string PictureKey => userName;
    protected override string PictureUrl => picUrl;

    public static HV_User? Create(BXUser? u)
    {
        if (u is null)
            return null;

        var user = new HV_User();
        user.CopyFrom(u);
        return user;
    }

    /// <summary>A member of a clan. Without a known role they are a plain member.</summary>
    public static HV_User? Create(BXUser? u, string? clan_id, string? clan_name, string? role)
    {
        if (Create(u) is not { } user)
            return null;

        user.clanId = clan_id ?? "";
        user.clanName = clan_name ?? "";
        user.clanRole = EnumName.Find<ClanRole>(role) is { } parsedRole and not ClanRole.none ? parsedRole : ClanRole.member;
        return user;
    }

    /// <summary>True for a clan, since boards list clans among users.</summary>
    public static bool IsClan(BXUser user) => new[] { "tag", "name", "id" }.All(user.attribs.ContainsKey);

    public static bool IsGuest(string roles) => roles.Contains("Guest");
    public static bool IsHacker(string roles) => roles.Contains("hacker");

    /// <summary>Copies the profile. Without <paramref name="loadsPicture"/>, the picture's address is only remembered.</summary>
    public void CopyFrom(BXUser? u, bool loadsPicture = true)
    {
        if (u is null)
            return;

        if (u.attribs.Count > 0)
        {
            bxUser = u;
            foreach (var (key, value) in u.attribs)
                ApplyAttribute(key, value ?? "");

            if (FB_ID == "")
                FB_ID = u.attribs.GetValueOrDefault("FB_ID") ?? "";
        }

        picUrl = u.picture_url ?? picUrl;
        SetPic(u.picture);
        if (roles != "")
        {
            bIsGuest = IsGuest(roles);
            bIsHacker = IsHacker(roles);
        }

        if (profileScores is null)
            profileScores = HV_ProfileScores.Create(u);
        else
            profileScores.CopyFrom(u);

        bIsBot = u.is_bot ?? bIsBot;
        bDeleted = bDeleted || u.deleted == true;
        bLocked = bLocked || u.locked == true;
        foreach (var joined in (u.groups ?? []).OfType<BXClan>().Where(joined => joined.id != default))
        {
            clan = joined;
            clanId = joined.IdToString();
            clanName = joined.name ?? "";
        }

        if (loadsPicture)
            LoadPicture();
    }

    /// <summary>Applies an attribute; unreadable values are ignored.</summary>
    void ApplyAttribute(string key, string value)
    {
        switch (key)
        {
            case "locked": bLocked = bool.TryParse(value, out var isLocked) ? isLocked : bLocked; break;
            case "name": name = value; break;
            case "first_name": firstName = value; break;
            case "last_name": lastName = value; break;
            case "email": email = value; break;
            case "username": userName = value; break;
            case "customData": customData = value; break;
            case "extras": extras = value; break;
            case "roles": roles = value; break;
            case "group": group = value; break;
            case "country": country = value; break;
            case "language": language = value; break;
            case "picture_url": picUrl = value; break;
            case "fbid": FB_ID = value; break;
            case "event_group_id": event_group_id = value; break;
            case "latitude": latitude = ParseDegrees(value, latitude); break;
            case "longitude": longitude = ParseDegrees(value, longitude); break;
            case "existingLeagues": Refill(existingLeagues, value); break;
            case "existingEventsData": Refill(existingEventsData, value); break;
            case "clanMiscData": Refill(clanMiscData, value); break;
            default:
                if (key.StartsWith(GameDataPrefix))
                {
                    gameData ??= new();
                    gameData.SetAttribute(key.Replace(GameDataPrefix, ""), value);
                }

                break;
        }
    }

    /// <summary>Parses degrees with a float's precision, like the backend.</summary>
    internal static double ParseDegrees(string text, double defaultValue) => float.TryParse(text, CultureInfo.InvariantCulture, out var degrees) ? degrees : defaultValue;

    /// <summary>Replaces the map's entries with those of a JSON object. Unreadable JSON changes nothing.</summary>
    internal static void Refill(OrderedDictionary<string, string> map, string json)
    {
        if (WireJson.Read(json) is not { } read)
            return;

        map.Clear();
        foreach (var (key, value) in read.MembersAsText)
            map[key] = value ?? "";
    }

    /// <summary>The backend's object for the user. Attributes set there are sent with the next update of their profile.</summary>
    public BXUser GetBXUser()
    {
        if (bxUser is null)
        {
            var player = BXManager.User;
            bxUser = player?.attribs.GetValueOrDefault("username") == userName ? player : new("username", userName);
        }

        if (userName != "")
            CopyTo(bxUser);

        return bxUser;
    }

    void CopyTo(BXUser user)
    {
        user.mode = "username";   // the kind of the id
        user.id = userName;
        foreach (var (key, value) in new[] { ("first_name", firstName), ("last_name", lastName), ("country", country), ("language", language) })
            if (value != "")
                user.SetAttribute(key, value);

        if (longitude != 0 && latitude != 0)
        {
            user.SetAttribute("longitude", longitude.ToString(CultureInfo.InvariantCulture));
            user.SetAttribute("latitude", latitude.ToString(CultureInfo.InvariantCulture));
        }

        user.is_bot = bIsBot;
        user.deleted = bDeleted;
        user.locked = bLocked;
    }

    public void UpdateAttribute(string key, string value, string? tag = null)
    {
        var user = GetBXUser();
        user.SetAttribute(key, value);
        user.UpdateProfile(tag);
    }

    public bool IsJoinedToClan(string? id) => HasJoinedClan && id == clanId;

    /// <summary>Notes that the user has entered or left a channel of the chat.</summary>
    public void UpdateChannel(string channel, bool bConnected)
    {
        if (bConnected)
            channels.Add(channel);
        else
            channels.Remove(channel);
    }

    public bool IsJoinedToChannel(string channel_id) => channels.Contains(channel_id);
}
