namespace Kestrova;

/// <summary>What one of the cast says at the end. The words depend on who isn't coming home.</summary>
partial class FlightReview
{
    const string PreviousWordsKey = "ClosingWords";
    const float CriticalArmour = 0.15f;

    /// <summary>From here on the screen says 100%.</summary>
    const float FullArmour = 0.99f;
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

    /// <summary>
    /// The key of the words, which ends with the speaker's name, and the number in them. The words of the previous results come again only where no
    /// others fit. Empty when there is nothing to add.
    /// </summary>
    public (string Key, int Number) ClosingWords
    {
        get
        {
            var fittingWords = result.IsWon ? FindVictoryClosingWords() : FindDefeatClosingWords();
            var previousKey = Prefs.GetText(PreviousWordsKey);
            return fittingWords.OrderBy(words => words.Key == previousKey).FirstOrDefault(("", 0));
        }
    }

    /// <summary>Keeps the key of the words that the results have shown, so that the next results choose others.</summary>
    public static void RememberClosingWords(string key) => Prefs.Set(PreviousWordsKey, key);

    /// <summary>True when the infected have come in to people who wait behind the door. These aren't all seen, and not counted as dead.</summary>
    bool HaveInfectedComeIn => result.End == MissionState.Failed_EnemyAtPoint && HasHappened("AnyZombieEnemiesSpawned");

    /// <summary>True when enemies have taken what the player's side was to hold, not when they have got away.</summary>
    bool IsGroundLost => result.Mission?.type == missionType.Defense
        && result.End is MissionState.Failed_EnemyAtPoint or MissionState.Failed_BuildingsDestroyed;

    /// <summary>Finds all words that are true of this defeat, from the most fitting.</summary>
    IEnumerable<(string Key, int Number)> FindDefeatClosingWords()
    {
        if (result.End == MissionState.Failed_RudidKilled)
            yield return ("Closing_DroneLost_Lexi", 0);

        if (AlliesLost > 0 || HaveInfectedComeIn)
        {
            yield return (PeopleLostKey, 0);
            yield break;
        }

        if (IsGroundLost)
            yield return ("Closing_GroundLost_Tann", 0);

        if (!IsUntried)
            yield return ("Closing_DayLost_Tann", 0);
    }

    /// <summary>Finds all words that are true of this victory, from the most fitting. None for an ordinary flight.</summary>
    IEnumerable<(string Key, int Number)> FindVictoryClosingWords()
    {
        if (HasHappened("AlliesKilledByPlayer"))
            yield return ("Closing_OwnFire_Goeldner", 0);

        if (2 * AlliesLost > Stat("AlliesSpawned") || HousesLost > 1)
            yield return (HardWonKey, 0);

        var marinesLost = CountMarines("AlliesKilled");
        var civiliansLost = CountCivilians("AlliesKilled");
        var peopleLost = (int)(marinesLost + civiliansLost);
        if (marinesLost > 0)
            yield return peopleLost > 1 ? ("Closing_SomeLost_Goeldner", peopleLost) : ("Closing_OneLost_Tann", 0);

        var saved = (int)(CountCivilians("AlliesSpawned") - civiliansLost);
        if (civiliansLost > 0 && saved > 1)
            yield return ("Closing_SomeSaved_Reck", saved);

        if (peopleLost > 0)
        {
            yield return (HardWonKey, 0);
            yield break;
        }

        if (AlliesLost == 0 && CountMarines("AlliesSpawned") > 0)
            yield return ("Closing_AllHome_Tann", 0);

        if (AlliesLost == 0 && CountCivilians("AlliesSpawned") > 0)
            yield return ("Closing_AllSaved_Reck", 0);

        if (HousesLost == 1)
            yield return ("Closing_HouseLost_Tann", 0);

        if (recorder?.ArmourLeft < CriticalArmour)
            yield return ("Closing_Barely_Lexi", 0);

        if (recorder is { IsUntouched: true, ArmourLeft: > FullArmour } && CanHurtDrone)
            yield return ("Closing_Untouched_Lexi", 0);

        if (IsQuick)
            yield return ("Closing_Quick_Lexi", 0);
    }
}
