/*
 * Turns one raw row of the match file into typed rules. Load takes the first row of the file, and
 * the constructor works out the lists of difficulties, rewards and requirements once, while the
 * plain properties read the row at each access. Entry cost is the only part that can change later,
 * through SetMatchCost. MatchPrize asks for trophies by an index from 0, but for rewards by a rank
 * from 1.
 */
namespace Kestrova;

/// <summary>The rules of a match: what is flown, what it costs, and what it pays.</summary>
public sealed class PVPFightData
{
    public enum eFightMode { Online, Friends }
    public enum ePVPEventType { NONE = -1, BRONZE, SILVER, GOLD }
    public enum eChallengeDifficultyScope { NONE = -1, GLOBAL, PER_CHALLENGE }

    /// <summary>How far the drone's stats are upgraded: not at all, half or fully.</summary>
    public enum DRONELOADOUT { LOW, MID, HIGH }

    const string FilePath = "GameData/PvpEventData_BRONZE.json";
    const int RankCount = 5;

    readonly PVPJsonFightData row;

    /// <summary>Null without a file.</summary>
    public static PVPFightData? Load() => MatchFile.Read<List<PVPJsonFightData>>(FilePath) is [var first, ..] ? new(first) : null;

    public PVPFightData(PVPJsonFightData row)
    {
        // Must come first: ReadDifficulties below reads the pool switch and the number of
        // challenges through this field.
        this.row = row;
        m_eFindMatchCostType = Utility.ParseEnum(CurrencyType.None, row.EntryCostCurrencyType);
        FindMatchCost = row.CurrencyValue;
        m_ePerChallengeDifficultyLevelList = [.. ReadDifficulties()];
        var rewards = new[] { row.Rewards_Rank1, row.Rewards_Rank2, row.Rewards_Rank3, row.Rewards_Rank4, row.Rewards_Rank5 };
        // A rank without an entry is left out, so a position in this list doesn't tell the rank:
        // without Rewards_Rank2 the second item is rank 3. Each item therefore carries its own
        // rank, from 1.
        m_FightRewardList = [.. Enumerable.Range(0, RankCount).Where(rank => rewards[rank] != null).Select(rank => CreateReward(rank + 1, rewards[rank]!))];
        // Type and value belong together by position. Zip stops at the shorter array, so three
        // types with two values give two requirements.
        var requirements = (row.EligibilityType ?? []).Zip(row.EligiblityValue ?? [],
            (type, value) => (Type: Utility.ParseEnum(ContentItemType.None, type), Value: value)).ToList();
        // Names that parse to None are dropped, else the player would be asked to own a weapon
        // called None.
        m_RequiredOwnWeaponList = [.. requirements.Where(item => item.Type == ContentItemType.Weapon)
            .Select(item => Utility.ParseEnum(WeaponType.None, item.Value)).Where(weapon => weapon != WeaponType.None)];
        m_RequiredownRudidList = [.. requirements.Where(item => item.Type == ContentItemType.Zuvez)
            .Select(item => Utility.ParseEnum(RudidType.None, item.Value)).Where(drone => drone != RudidType.None)];
    }

    public string EventName => row.EventName;
    public bool isActive => row.isActive;
    public ePVPEventType m_eEventType => Utility.ParseEnum(ePVPEventType.NONE, row.EventType);
    public string MissionPK => row.MissionPK;

    /// <summary>In seconds; a match may take longer when its challenges do.</summary>
    public int MissionDuration => row.MissionDuration;

    /// <summary>Seconds of pause before each next challenge.</summary>
    public float ChallengeDiffTime => row.ChallengeDiffTime;

    public RudidType m_eRudidEnum => Utility.ParseEnum(RudidType.None, row.RudidPK);
    public DRONELOADOUT m_eRudidLoadOut => Utility.ParseEnum(DRONELOADOUT.LOW, row.RudidLoadOut);

    /// <summary>A percentage for the radar in a match. Nothing in the game acts on it.</summary>
    public int OverRideRaderPercent => row.OverRideRaderPerc;
    public int NoOfChallenges => row.NoofChallenges;
    public bool RandomizeChallenges => row.RandChallengeOrder;

    /// <summary>True: challenges are drawn by difficulty. False: the listed ones are flown in their order.</summary>
    public bool UseChallengePool => row.UseChallengePool;
    public List<CHALLENGE_DIFFICULTY> m_ePerChallengeDifficultyLevelList { get; }
    /// <summary>
    /// Empty with a pool, even if the row lists challenges.
    /// </summary>
    public IReadOnlyList<string> m_ChallengePKList => UseChallengePool ? [] : row.ChallengePK ?? [];

    /// <summary>
    /// Starts with the file's currency; SetMatchCost replaces it together with the amount, in this
    /// object only.
    /// </summary>
    public CurrencyType m_eFindMatchCostType { get; private set; }
    public int FindMatchCost { get; private set; }

    public bool IsWagerAllowed => row.IsWagerAllowed;
    /// <summary>
    /// Without a wager the currency is None and the value below is 0, whatever the row says.
    /// </summary>
    public CurrencyType m_eWagerCurrencyType => IsWagerAllowed ? Utility.ParseEnum(CurrencyType.None, row.WagerCurrencyType) : CurrencyType.None;
    public int WagerValue => IsWagerAllowed ? row.WagerValue : 0;

    /// <summary>Percent of the pot for each rank.</summary>
    public IReadOnlyList<int> WagerWinPercentageList =>
        IsWagerAllowed ? [.. (row.WagerPercentage ?? []).Select(share => Math.Clamp(share, 0, 100))] : [];

    public List<RankRewardData> m_FightRewardList { get; }
    public List<WeaponType> m_RequiredOwnWeaponList { get; }
    public List<RudidType> m_RequiredownRudidList { get; }

    /// <summary>
    /// One difficulty for each challenge, or none at all when there is no pool or no scope. GLOBAL
    /// repeats a single one. PER_CHALLENGE takes the row's list and fills it up with EASY: three
    /// entries for five challenges get two more. A list that is too long stays whole, as Math.Max
    /// keeps the filling at 0.
    /// </summary>
    IEnumerable<CHALLENGE_DIFFICULTY> ReadDifficulties()
    {
        var scope = UseChallengePool ? Utility.ParseEnum(eChallengeDifficultyScope.NONE, row.ChallengeDifficultyScope) : eChallengeDifficultyScope.NONE;
        if (scope == eChallengeDifficultyScope.GLOBAL)
            return Enumerable.Repeat(Utility.ParseEnum(CHALLENGE_DIFFICULTY.NONE, row.GlobalChallengeDifficulty), NoOfChallenges);

        if (scope == eChallengeDifficultyScope.NONE)
            return [];

        var difficulties = (row.ChallengeDifficulty ?? []).Select(name => Utility.ParseEnum(CHALLENGE_DIFFICULTY.NONE, name)).ToList();
        return difficulties.Concat(Enumerable.Repeat(CHALLENGE_DIFFICULTY.EASY, Math.Max(0, NoOfChallenges - difficulties.Count)));
    }

    /// <summary>
    /// Texts that yield no reward are skipped by OfType, so the list may be shorter than the row's,
    /// or empty.
    /// </summary>
    static RankRewardData CreateReward(int rank, IEnumerable<string> texts) =>
        new() { m_rank = rank, Rewards = [.. texts.Select(Utility.GetRewardData).OfType<RewardItem>()] };

    /// <summary>True if the player owns all drones and weapons that the rules ask for.</summary>
    public bool IsEligible => MissingDrones.Count == 0 && MissingWeapons.Count == 0;

    /// <summary>
    /// Checked against the player's unlocked drones at each access, so a new unlock counts at once.
    /// Without requirements nothing is missing.
    /// </summary>
    public List<RudidType> MissingDrones => m_RequiredownRudidList.FindAll(drone => !PersistentDataManager.isRudidUnlocked($"{drone}"));
    public List<WeaponType> MissingWeapons => m_RequiredOwnWeaponList.FindAll(weapon => !PersistentDataManager.IsWeaponUnlocked($"{weapon}"));

    /// <summary>Trophies won at this place, counted from 0. A negative number is lost.</summary>
    public int GetTrophiesWinLose(int index) => row.Trophies_Win_Lose?.ElementAtOrDefault(index) ?? 0;

    /// <summary>
    /// Null for a rank that has no entry in the row; MatchPrize then gives nothing for the place.
    /// </summary>
    public RankRewardData? GetRankReward(int rank) => m_FightRewardList.Find(reward => reward.m_rank == rank);

    /// <summary>The reward for this number of completed challenges.</summary>
    public RankRewardData? GetProgressionReward(int completedChallenges)
    {
        if (row.ProgRewards is not { Length: > 0 } texts)
            return null;

        // Rank 0 as this reward belongs to no place; places start at 1.
        var reward = CreateReward(0, texts);
        reward.Rewards.RemoveAll(item => item._quantity <= 0);
        // The row holds the reward for one challenge: a quantity of 50 becomes 150 after three. A
        // count below 1 pays as one, so the caller has to rule out 0 itself, as MatchPrize does.
        foreach (var item in reward.Rewards)
            item._quantity *= Math.Max(1, completedChallenges);

        return reward;
    }

    public void SetMatchCost(CurrencyType type, int value)
    {
        m_eFindMatchCostType = type;
        FindMatchCost = value;
    }

    public void GetMatchCost(eFightMode mode, out CurrencyType type, out int value)
    {
        // A remote price of 0 or more wins over the file's and over one from SetMatchCost, so 0
        // makes the match free. A negative number leaves FindMatchCost in force. Only the amount
        // can come from remote, never the currency.
        var remote = mode == eFightMode.Online ? HVGameVariable.Instance.PVP_MatchCost_Online : HVGameVariable.Instance.PVP_MatchCost_Friends;
        type = m_eFindMatchCostType;
        value = remote >= 0 ? remote : FindMatchCost;
    }
}
