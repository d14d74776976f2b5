using Brevix;

namespace Kestrova;

/// A row of a board: a player, or on a clans' board a clan.
public sealed class HV_GameScore : PicturedRecord
{
    /// Begins the tags by which its answers find it.
    internal const string TypeName = "HV_Async.HV_GameScore";

    HV_User? user;

    /// Of a clan its name.
    public string userName = "";
    public string name = "", firstName = "", lastName = "", email = "", country = "", customData = "", event_group_id = "", picUrl = "", clanId = "";

    /// Of the board.
    public string id = "";
    public double score;
    public long rank, rankFriends;

    /// By how many places he has moved; none for who hasn't played.
    public long? delta;

    /// Of the whole board; -1 when unknown.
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

    /// On a clans' board the player's own row is that of his clan.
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

    /// The answer finds its way into all rows of his on this board.
    public void GetProfileScores() => HV_AsyncMultiplayer.Instance?.GetProfileScores(userName, $"{TypeName};{id};{userName}");

    /// Only his own, and only for this board.
    public void UpdateProfileScores(HV_ProfileScores? scores, string lb_id)
    {
        if (scores is { userName.Length: > 0 } && scores.userName == userName && id != "" && id == lb_id)
            profileScores = scores;
    }
}
