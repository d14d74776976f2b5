using Brevix;

namespace Kestrova;

/// <summary>A row of a league's board: a player, or on a clans' board a clan.</summary>
public sealed class HV_GameScore : PicturedRecord
{
    /// <summary>The start of the tags of requests for a row's scores.</summary>
    internal const string TypeName = "HV_Async.HV_GameScore";

    HV_User? user;

    /// <summary>The player's unique id, not the name that others see. On a clans' board, the clan's name.</summary>
    public string userName = "";
    public string name = "";
    public string firstName = "";
    public string lastName = "";
    public string email = "";
    public string country = "";
    public string customData = "";

    /// <summary>The player's group on boards of live events that are divided into groups. It has nothing to do with clans.</summary>
    public string event_group_id = "";

    /// <summary>The name of an emblem that the game draws, or the address of a picture.</summary>
    public string picUrl = "";
    public string clanId = "";

    /// <summary>The id of the board that the row is on, not the player's.</summary>
    public string id = "";
    public double score;
    public long rank;
    public long rankFriends;

    /// <summary>How many places the player has moved; null if the backend sends none, as for players without a score.</summary>
    public long? delta;

    /// <summary>The number of all entries on the board; -1 when unknown.</summary>
    public long totalEntries = -1;

    /// <summary>The sum of all scores on the board; -1 when unknown.</summary>
    public double totalScore = -1;

    public HV_ProfileScores? profileScores;
    public bool IsClanBased;

    /// <summary>True if the backend has sent <see cref="delta"/>. A rank and a score alone don't tell.</summary>
    public bool DidPlayed => delta != null;

    protected override string PictureKey => userName;
    protected override string PictureUrl => picUrl;

    public static HV_GameScore? Create(LBEntry? entry, long totalEntries, double totalScore)
    {
        if (entry is null)
            return null;

        var row = new HV_GameScore
        {
            score = entry.score,
            rank = (long)entry.rank,
            rankFriends = (long)entry.rank_friends,
            delta = entry.pos_delta,
            totalEntries = totalEntries,
            totalScore = totalScore,
        };
        if (entry.user is { } user)
            row.CopyFrom(user);

        row.LoadPicture();
        return row;
    }

    void CopyFrom(BXUser from)
    {
        string Text(string key, string defaultValue = "") => from.attribs.GetValueOrDefault(key) is { Length: > 0 } text ? text : defaultValue;
        name = Text("name");
        IsClanBased = HV_User.IsClan(from);
        userName = IsClanBased ? name : Text("username");
        clanId = IsClanBased ? Text("id") : "";
        firstName = Text("first_name", Text("fname"));
        lastName = Text("last_name", Text("lname"));
        email = Text("email");
        country = Text("country");
        customData = Text("customData");
        event_group_id = Text("event_group_id");
        profileScores = HV_ProfileScores.Create(from);
        picUrl = from.picture_url ?? "";
        SetPic(from.picture);
    }

    /// <summary>Turns the player's own row on a clans' board into their clan's row.</summary>
    public void BecomeClan(string clanName, string clan_id)
    {
        userName = clanName;
        clanId = clan_id;
        IsClanBased = true;
    }

    public HV_User? GetUser()
    {
        if (userName == "")
            return user;

        user ??= new();
        user.userName = userName;
        user.name = name;
        user.firstName = firstName;
        user.lastName = lastName;
        user.email = email;
        user.picUrl = picUrl;
        user.country = country;
        user.event_group_id = event_group_id;
        user.customData = customData;
        if (IsClanBased)
        {
            user.clanName = userName;
            user.clanId = clanId;
        }

        if (profileScores is { } scores)
        {
            user.profileScores = scores;
            user.country = scores.country;
            user.latitude = scores.latitude;
            user.longitude = scores.longitude;
        }

        user.profileScores ??= new() { userName = userName, name = name };
        return user;
    }

    /// <summary>Fetches the player's scores. The reply updates all rows of this player on the board.</summary>
    public void GetProfileScores() => HV_AsyncMultiplayer.Instance?.GetProfileScores(userName, $"{TypeName};{id};{userName}");

    /// <summary>Copies scores if they are this player's, and the board is this row's.</summary>
    public void UpdateProfileScores(HV_ProfileScores? scores, string lb_id)
    {
        if (scores is { userName.Length: > 0 } && scores.userName == userName && id != "" && id == lb_id)
            profileScores = scores;
    }
}
