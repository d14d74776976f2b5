namespace Kestrova;

/// <summary>Experience, the ranks that it gives, and trophies.</summary>
public static partial class PersistentDataManager
{
    /// <summary>A preference: 1 when the player has reached a new rank that wasn't celebrated yet.</summary>
    public const string PendingRankUpKey = "GiveLevelUpReward";

    /// <summary>A preference: when this device began to play, in seconds since 1970.</summary>
    public const string InstallTimeKey = "InstalDateTime";

    public static float GetPlayerExperiencePoints() => playerData?.experiencePoints ?? 0;
    public static float GetExperiencePointsBeforeMission() => LoadedPlayerData.experiencePointsBeforeMission;

    /// <summary>Adds experience; a negative amount adds none. Doesn't save.</summary>
    public static void AdjustExperiencePoints(float adjustExp) => LoadedPlayerData.experiencePoints += Math.Max(adjustExp, 0);

    public static void SetExperiencePointsBeforeMission() => LoadedPlayerData.experiencePointsBeforeMission = LoadedPlayerData.experiencePoints;

    /// <summary>The index of the rank that belongs to an experience.</summary>
    public static int GetPlayerRank(float exp) =>
        Math.Max(0, StaticDataFinder.GetAllRanks().FindLastIndex(rank => rank.lowerThreshold <= exp));

    /// <summary>The index of the player's rank in <see cref="StaticDataFinder.GetAllRanks"/>. Players read <see cref="GetPlayerLevel"/>.</summary>
    public static int GetPlayerRank() => GetPlayerRank(GetPlayerExperiencePoints());

    public static int GetPlayerRankByXP(float exp) => GetPlayerRank(exp);
    public static int GetPlayerRankBeforeMission() => GetPlayerRank(GetExperiencePointsBeforeMission());

    static RankingStaticData? RankAt(int index) => StaticDataFinder.GetAllRanks().ElementAtOrDefault(index);

    public static RankingStaticData? GetCurrentRankData() => RankAt(GetPlayerRank());
    public static int GetPlayerLevel() => GetCurrentRankData()?.levelAsInt ?? 0;
    public static int GetPlayerLevelByXP(float exp) => RankAt(GetPlayerRank(exp))?.levelAsInt ?? 0;

    /// <summary>Ranks that the player has reached but not been rewarded for, lowest first.</summary>
    public static List<RankingStaticData> GetUnpaidRanks() => StaticDataFinder.GetAllRanks()
        .FindAll(rank => rank.levelAsInt > LoadedPlayerData.paidRank && rank.levelAsInt <= GetPlayerLevel());

    /// <summary>The player's rank, as from <see cref="GetCurrentRankData"/>, but found by its level, which is also its index.</summary>
    public static RankingStaticData? RankData() => RankAt(GetPlayerLevel());

    /// <summary>The next rank, or the present one if none or only the table's last is left.</summary>
    public static RankingStaticData? NetxRankData()
    {
        var level = GetPlayerLevel();
        var hasNext = level + 1 < StaticDataFinder.GetAllRanks().Count - 1;
        return RankAt(hasNext ? level + 1 : level);
    }

    /// <summary>The experience gained since the last rank.</summary>
    public static int BalanceXp() => (int)GetPlayerExperiencePoints() - (RankData()?.lowerThreshold ?? 0);

    /// <summary>Adds or takes trophies; at least one stays. Doesn't save.</summary>
    public static void AdjustTrophies(int iAmount)
    {
        LoadedPlayerData.Trophies.Add(iAmount);
        LoadedPlayerData.Trophies.currencyAmount = Math.Max(1, LoadedPlayerData.Trophies.currencyAmount);
    }

    public static ulong TrophiesOwned() => (ulong)LoadedPlayerData.Trophies.currencyAmount;

    /// <summary>Whole days since the first start.</summary>
    public static int GetInstallDays()
    {
        var installTime = Utility.ParseStrToDouble(Prefs.GetText(InstallTimeKey), 0);
        var now = ServerTime.InstallDataTime;
        return installTime > 0 ? (int)((now - installTime) / TimeSpan.SecondsPerDay) : 0;
    }
}
