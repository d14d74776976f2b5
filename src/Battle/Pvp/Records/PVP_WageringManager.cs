using Brevix;

namespace Kestrova;

/// <summary>
/// The pot of a match: what everybody has staked, and who gets which share. The master sends it; each client takes only the other
/// members' stakes from there.
/// </summary>
public sealed class PVP_WageringManager : IDisposable
{
    public const string Key = "<wm>";

    const float SendInterval = 1;
    const float RetryDelay = 2;
    const int MaxStakes = 20;

    readonly List<WagerData> WagerList = [];
    CurrencyType currency = CurrencyType.None;
    int price;
    IReadOnlyList<int> shares = [];
    float sentAt;

    public PVP_WageringManager() => PhotonManager.OnRoomDataChanged.Add(OnRoomDataChanged);

    public void Dispose() => PhotonManager.OnRoomDataChanged.Remove(OnRoomDataChanged);

    public bool IsActive { get; private set; }

    /// <summary>The version; -1 once the pot is cleared.</summary>
    public int m { get; private set; }

    /// <summary>A cleared pot takes and sends nothing until it gets its rules again.</summary>
    bool IsOutOfUse => m < 0;

    /// <summary>True while something hasn't been sent yet.</summary>
    public bool IsDirty { get; private set; }

    /// <summary>True while something that was sent hasn't come back.</summary>
    public bool IsBusySending { get; private set; }

    public CurrencyType Currency => currency;

    /// <summary>What each player stakes, not the worth of the pot.</summary>
    public int Price => price;

    public long TotalWager => WagerList.Sum(stake => (long)stake.Value);
    public IReadOnlyList<WagerData> Stakes => WagerList;

    public void SetData(PVPFightData? rules)
    {
        if (rules == null)
            return;

        m = Math.Max(0, m);
        IsActive = rules.IsWagerAllowed;
        currency = rules.m_eWagerCurrencyType;
        price = rules.WagerValue;
        shares = rules.WagerWinPercentageList;
    }

    /// <summary>Adds the stake of player number <paramref name="an"/>, if it is exactly what the match asks for. True when this changed the pot.</summary>
    public bool AddWager(int an, CurrencyType type, int value)
    {
        if (IsOutOfUse || !IsActive || an < 1 || value < 1 || type != currency || value != price || HasWagered(an))
            return false;

        WagerList.Add(new(an, type, value));
        IsDirty = true;
        return true;
    }

    /// <summary>Adds the stake of player number <paramref name="an"/>. There is only one valid amount: what the match asks for.</summary>
    public bool AddMaxWager(int an) => AddWager(an, currency, price);

    public void RemoveWager(int an) => IsDirty |= WagerList.RemoveAll(stake => stake.an == an) > 0;

    public WagerData? FindWagerData(int an) => WagerList.Find(stake => stake.an == an);
    public bool HasWagered(int an) => FindWagerData(an) != null;
    public int GetWageredAmount(int an) => FindWagerData(an)?.Value ?? 0;

    /// <summary>What a player wins from the pot. One who staked alone gets everything back.</summary>
    public int GetWinningAmount(int rank, int an)
    {
        if (!HasWagered(an))
            return 0;

        if (WagerList.Count == 1)
            return (int)TotalWager;

        return (int)Math.Min(int.MaxValue, Math.Round(TotalWager * shares.ElementAtOrDefault(rank - 1) / 100.0));
    }

    public bool HaveAllPlayersWagered => PhotonManager.IsUserRoomFull && WagerList.Count >= PhotonManager.UsersConnectedInRoom;

    public string Serialize() => IsOutOfUse ? "" : WireJson.Write(new JsonMap
    {
        ["WagerCost"] = new JsonMap { ["_CurrencyList"] = new List<object?> { WagerData.ToJson(currency, price) } },
        ["TotalWager"] = WagerData.ToJson(currency, TotalWager),
        ["WagerList"] = WagerList.ConvertAll(stake => stake.ToJson()),
        ["WinPercentage"] = SharesToJson(),
        ["IsActive"] = IsActive,
        ["m"] = m,
    });

    JsonMap SharesToJson()
    {
        var map = new JsonMap();
        for (var rank = 1; rank <= shares.Count; rank++)
            map[$"{rank}"] = shares[rank - 1];

        return map;
    }

    /// <summary>Sends what has changed, or got lost. Runs after each frame in a room. Members who come and go change the pot as often as they like.</summary>
    public void SendChanges()
    {
        var delay = IsBusySending ? RetryDelay : SendInterval;
        if ((IsDirty || IsBusySending) && Time.RealNow - sentAt > delay)
            SendToServer();
    }

    public bool SendToServer()
    {
        if (IsOutOfUse)
            return false;

        if (!PhotonManager.IsUserConnectedToRoom)
        {
            m++;
            return false;
        }

        if (!PhotonManager.IsMaster)
            return false;

        IsDirty = false;
        IsBusySending = true;
        sentAt = Time.RealNow;
        m++;
        return PhotonManager.Instance!.UpdateRoomProperties(PhotonManager.MyActorNumber, Key, Serialize());
    }

    void OnRoomDataChanged(RoomValues changes, RoomValues all) => Deserialize(changes);

    public bool Deserialize(RoomValues changes)
    {
        if (IsOutOfUse || Read(changes.Find<string>(Key)) is not { } received || received.Version < m)
            return false;

        IsBusySending = false;
        if (received.Version == m)
            return false;   // somebody may have staked since it was sent

        m = received.Version;
        var players = PVP_ChallengesManager.Self.MultiplayerData;
        WagerList.RemoveAll(stake => stake.an != players.MyActorNumber);
        foreach (var stake in received.Stakes.Where(stake => stake.an != players.MyActorNumber && players.Find(stake.an) != null))
            AddWager(stake.an, stake.Type, stake.Value);

        IsDirty = false;
        return true;
    }

    static (int Version, List<WagerData> Stakes)? Read(string? text)
    {
        try
        {
            return WireJson.Read(text) is { } map
                ? (PhotonData.GetInt(map, "m"), [.. map.GetList<JsonMap>("WagerList").Take(MaxStakes).Select(WagerData.Read)]) : null;
        }
        catch (Exception problem) when (problem is FormatException or KeyNotFoundException)
        {
            return null;
        }
    }

    public void Clear()
    {
        IsActive = false;
        IsDirty = false;
        IsBusySending = false;
        m = -1;
        WagerList.Clear();
    }
}
