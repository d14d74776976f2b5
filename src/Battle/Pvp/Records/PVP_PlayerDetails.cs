using Brevix;

namespace Kestrova;

/// <summary>A member's name, country, picture and stake. <c>m</c> is the record's version.</summary>
public sealed class PVP_PlayerDetails(int an) : PVP_MemberRecord(an)
{
    public const string Key = "<pd>";

    const int MaxNameLength = 64;
    const int MaxAddressLength = 500;
    const int MaxPlanLength = 2000;

    public static readonly Signal<int, string> OnDataUpdatedResponse = new();

    bool isBot;

    public PVP_PlayerDetails(int an, string name, string country, string picUrl, string fbid, bool isBot, string behvr) : this(an)
    {
        this.name = name;
        ctry = country;
        this.picUrl = picUrl;
        this.fbid = fbid;
        this.isBot = isBot;
        this.behvr = behvr;
    }

    public string name { get; private set; } = "";

    /// <summary>Code of the country.</summary>
    public string ctry { get; private set; } = "";

    /// <summary>The address of a picture, or the name of an emblem that the game draws. For any other text, the player's number decides on the emblem.</summary>
    public string picUrl { get; private set; } = "";
    public string fbid { get; private set; } = "";

    /// <summary>A bot's plan, or the seed from which it is drawn.</summary>
    public string behvr { get; private set; } = "";
    public WagerData wager { get; private set; } = new(an);

    /// <summary>The picture that this client shows. It goes with the scene that has loaded it.</summary>
    public Picture? picture { get => field.NullIfDestroyed(); set; }

    public override bool IsBot => isBot;
    protected override Signal<int, string> Response => OnDataUpdatedResponse;
    protected override PhotonData? GetBlock(PhotonPlayerData member) => member.details;
    protected override PhotonData? ReadBlock(JsonMap? sent) => PhotonPlayerDetails.Read(sent);
    protected override void Write(PhotonData block, bool bUpdateNow) => block.SetData(Key, Serialize(), bUpdateNow);
    protected override void UpdateLocalCache() => CacheText(Key, Serialize());

    public string Serialize() => IsOutOfUse ? "" : WireJson.Write(new JsonMap
    {
        ["name"] = name, ["ctry"] = ctry, ["picUrl"] = picUrl, ["fbid"] = fbid, ["isBot"] = isBot, ["behvr"] = behvr,
        ["wager"] = wager.ToJson(), ["an"] = an, ["m"] = m,
    });

    public void Introduce(string name, string country, string picUrl)
    {
        this.name = name;
        ctry = country;
        this.picUrl = picUrl;
        isBot = false;
    }

    /// <summary>Takes over the room's copy if it is newer. A copy without the member's number counts only until a version with one has come.</summary>
    public override bool DeSerialize(PhotonData block)
    {
        if (Read(block.GetValue(Key) as string, FromJson) is not { } other)
            return false;

        var isFirst = PhotonManager.IsPlayerBot(block.an) ? HasAtMostFirstVersion : IsEmpty || (m == 0 && other.an == 0);
        return Receive(other.an, other.m, isFirst, () =>
        {
            Copy(other);
            an = block.an;
        });
    }

    static PVP_PlayerDetails FromJson(JsonMap map) => new(PhotonData.GetInt(map, "an"), Cut(map, "name", MaxNameLength), Cut(map, "ctry", MaxNameLength),
        Cut(map, "picUrl", MaxAddressLength), Cut(map, "fbid", MaxNameLength), map.Find("isBot", false), Cut(map, "behvr", MaxPlanLength))
    {
        m = PhotonData.GetInt(map, "m"),
        wager = map.Find<JsonMap>("wager") is { } stake ? WagerData.Read(stake) : new(0),
    };

    static string Cut(JsonMap map, string field, int maxLength)
    {
        var text = map.Find(field, "");
        return text.Length > maxLength ? text[..maxLength] : text;
    }

    public void Copy(PVP_PlayerDetails other)
    {
        if (picUrl != other.picUrl)
            picture = null;

        an = other.an;
        m = other.m;
        name = other.name;
        ctry = other.ctry;
        picUrl = other.picUrl;
        fbid = other.fbid;
        isBot = other.isBot;
        behvr = other.behvr;
        wager = other.wager with { an = other.wager.an == 0 ? other.an : other.wager.an };
    }

    /// <summary>Stakes what the match asks for. False when it can't be, or is already.</summary>
    public bool AddWager()
    {
        var pot = PVP_ChallengesManager.Self.WageringManager;
        if (!PhotonManager.CanUpdatePlayer(an) || !pot.AddMaxWager(an))
            return false;

        wager = pot.FindWagerData(an)!;
        SendToServer(bUpdateNow: true);
        return true;
    }

    public override void Reset()
    {
        base.Reset();
        name = "";
        ctry = "";
        picUrl = "";
        fbid = "";
        behvr = "";
        isBot = false;
        wager = new(an);
        picture = null;
    }
}
