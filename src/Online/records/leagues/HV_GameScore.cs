using Brevix;

namespace Kestrova;

/// A row of a league's board: a player, or on a clans' board a clan.
public sealed class HV_GameScore : PicturedRecord
{
    /// The start of the tags of requests for a row's scores.
    internal const string TypeName = "HV_Async.HV_GameScore";

    HV_User? user;

    /// A clan's name on a clans' board.
    public string userName = "";
    public string name = "", firstName = "", lastName = "", email = "", country = "", customData = "", event_group_id = "", picUrl = "", clanId = "";

    /// The id of the board.
    public string id = "";
    public double score;
    public long rank, rankFriends;

    /// How many places the player has moved; null for players without a score.
    public long? delta;

    /// Number and total score of all entries on the board; -1 when unknown.
    public long totalEntries = -1;
    public double totalScore = -1;

    public HV_ProfileScores? profileScores;
    public bool IsClanBased;

    public bool DidPlayed => delta != null;

    protected override string PictureKey => userName;
    protected override string PictureUrl => picUrl;

    public static HV_GameScore? Create(LBEntry? entry, long totalEntries, double totalScore)
    {
        if (entry is null)
            return null;
        var row = new HV_GameScore
        {
            score = entry.score, rank = (long)entry.rank, rankFriends = (long)entry.rank_friends, delta = entry.pos_delta,
            totalEntries = totalEntries, totalScore = totalScore,
        };
        if (entry.user is { } user)
            row.CopyFrom(user);
        row.LoadPicture();
        return row;
    }

    void CopyFrom(BXUser from)
    {
        string Text(string key, string otherwise = "") => from.attribs.GetValueOrDefault(key) is { Length: > 0 } text ? text : otherwise;
        (name, IsClanBased) = (Text("name"), HV_User.IsClan(from));
        (userName, clanId) = IsClanBased ? (name, Text("id")) : (Text("username"), "");
        (firstName, lastName) = (Text("first_name", Text("fname")), Text("last_name", Text("lname")));
        (email, country, customData, event_group_id) = (Text("email"), Text("country"), Text("customData"), Text("event_group_id"));
        (profileScores, picUrl) = (HV_ProfileScores.Create(from), from.picture_url ?? "");
        SetPic(from.picture);
    }

    /// Turns the player's own row on a clans' board into their clan's row.
    public void BecomeClan(string clanName, string clan_id) => (userName, clanId, IsClanBased) = (clanName, clan_id, true);

    public HV_User? GetUser()
    {
        if (userName == "")
            return user;
        user ??= new();
        (user.userName, user.name, user.firstName, user.lastName, user.email) = (userName, name, firstName, lastName, email);
        (user.picUrl, user.country, user.event_group_id, user.customData) = (picUrl, country, event_group_id, customData);
        if (IsClanBased)
            (user.clanName, user.clanId) = (userName, clanId);
        if (profileScores is { } known)
            (user.profileScores, user.country, user.latitude, user.longitude) = (known, known.country, known.latitude, known.longitude);
        user.profileScores ??= new() { userName = userName, name = name };
        return user;
    }

    /// Fetches the player's scores. The reply updates all rows of this player on the board.
    public void GetProfileScores() => HV_AsyncMultiplayer.Instance?.GetProfileScores(userName, $"{TypeName};{id};{userName}");

    /// Takes over scores if they are this player's, and the board is this row's.
    public void UpdateProfileScores(HV_ProfileScores? scores, string lb_id)
    {
        if (scores is { userName.Length: > 0 } && scores.userName == userName && id != "" && id == lb_id)
            profileScores = scores;
    }
}
