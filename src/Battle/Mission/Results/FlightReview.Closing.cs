namespace Kestrova;

/// <summary>What one of the cast says at the end. The words depend on who isn't coming home.</summary>
partial class FlightReview
{
    const float CriticalArmour = 0.15f;
    const float QuickShare = 2 / 3f;

    static readonly string[] hardWonKeys =
        ["Closing_HardWon_Goeldner", "Closing_HardWon2_Goeldner", "Closing_HardWon3_Goeldner", "Closing_HardWon4_Goeldner"];

    static readonly string[] peopleLostKeys =
        ["Closing_PeopleLost_Goeldner", "Closing_PeopleLost2_Goeldner", "Closing_PeopleLost3_Goeldner", "Closing_PeopleLost4_Goeldner"];

    static List<PlayerMissionData> Records => PersistentDataManager.playerData!.missionData;

    /// <summary>
    /// One of the sentences for a costly victory. Each victory brings the next one, since beginners often lose many people several times
    /// in a row.
    /// </summary>
    static string HardWonKey => hardWonKeys[Records.Sum(mission => mission.noOfWins) % hardWonKeys.Length];

    /// <summary>
    /// One of the sentences for a defeat with losses. Each defeat brings the next one. A victory sets the mission's defeats back to 0, and
    /// counts as three itself: then the next defeat seldom repeats the sentence of the last one.
    /// </summary>
    static string PeopleLostKey =>
        peopleLostKeys[Records.Sum(mission => mission.attempts + 3 * mission.noOfWins) % peopleLostKeys.Length];

    static float CountMarines(string suffix) => Stat("Soldier_Marine" + suffix);
    static float AlliesLost => Stat("AlliesKilled");

    static bool CanHurtDrone => Array.Exists(["SAM", "SSM", "SoldierRPG", "AASite", "Heli"], kind => HasHappened(kind + "EnemiesSpawned"));

    bool IsQuick => result.Mission is { } mission && MissionOutline.FromMission(mission) is { Minutes: > 0 } usual
        && StatManagerScript.GetStat(StatsKey.MissionDuration) < QuickShare * 60 * usual.Minutes;

    /// <summary>The key of the words, which ends with the speaker's name, and the number in them. Empty when there is nothing to add.</summary>
    public (string Key, int Number) ClosingWords => result.IsWon ? GetVictoryClosingWords() : (GetDefeatClosingWords(), 0);

    /// <summary>True when the infected have come in to people who wait behind the door. These aren't all seen, and not counted as dead.</summary>
    bool HaveInfectedComeIn => result.End == MissionState.Failed_EnemyAtPoint && HasHappened("AnyZombieEnemiesSpawned");

    string GetDefeatClosingWords()
    {
        if (result.End == MissionState.Failed_RudidKilled)
            return "Closing_DroneLost_Lexi";

        return AlliesLost > 0 || HaveInfectedComeIn ? PeopleLostKey : "Closing_GroundLost_Tann";
    }

    (string Key, int Number) GetVictoryClosingWords()
    {
        if (HasHappened("AlliesKilledByPlayer"))
            return ("Closing_OwnFire_Goeldner", 0);

        if (2 * AlliesLost > Stat("AlliesSpawned") || HousesLost > 1)
            return (HardWonKey, 0);

        var marinesLost = CountMarines("AlliesKilled");
        var civiliansLost = CountCivilians("AlliesKilled");
        if (marinesLost > 0 && marinesLost + civiliansLost > 1)
            return ("Closing_SomeLost_Goeldner", (int)(marinesLost + civiliansLost));

        if (marinesLost > 0)
            return ("Closing_OneLost_Tann", 0);

        if (AlliesLost == 0 && CountMarines("AlliesSpawned") > 0)
            return ("Closing_AllHome_Tann", 0);

        var saved = (int)(CountCivilians("AlliesSpawned") - civiliansLost);
        if (civiliansLost > 0 && saved > 1)
            return ("Closing_SomeSaved_Reck", saved);

        if (AlliesLost == 0 && CountCivilians("AlliesSpawned") > 0)
            return ("Closing_AllSaved_Reck", 0);

        return (HousesLost > 0 ? "Closing_HouseLost_Tann" : GetPraise(), 0);
    }

    /// <summary>Finds what there is to say about the drone. Empty for an ordinary flight.</summary>
    string GetPraise()
    {
        if (recorder?.ArmourLeft < CriticalArmour)
            return "Closing_Barely_Lexi";

        if (recorder?.IsUntouched == true && CanHurtDrone)
            return "Closing_Untouched_Lexi";

        return IsQuick ? "Closing_Quick_Lexi" : "";
    }
}
