/*
 * Checks the advice and the closing words that a FlightReview finds for a mission's end. The
 * review is given only the mission, the end and the game mode; what happened in flight it takes
 * from the running mission's shared state, so a Skirmish must exist and its statistics and events
 * must be set before the review is asked. Tests of the advice also load the list of failure
 * messages into the mission. The last tests cover missing kills and the change of words from
 * flight to flight.
 */
namespace Kestrova.Tests;

public class ReviewTests
{
    /// <summary><paramref name="statistics"/> are those at the mission's end; an empty <paramref name="cause"/> means a victory.</summary>
    [Theory]
    [InlineData(MissionState.Failed_AlliesKilled, "AlliesKilled 6 AlliesKilledByPlayer 4", "OwnFire", "PeopleLost_Goeldner")]
    [InlineData(MissionState.Failed_AlliesKilled, "AlliesKilled 6", "AlliesLost", "PeopleLost_Goeldner")]
    [InlineData(MissionState.Failed_AlliesKilled, "AlliesKilled 3 LabRatAlliesKilled 3 AnyZombieEnemiesSpawned 90", "SurvivorsLost", "PeopleLost_Goeldner")]
    [InlineData(MissionState.Failed_AlliesKilled, "AlliesKilled 3 LabRatAlliesKilled 3 AnyZombieEnemiesSpawned 90", "Noise", "PeopleLost_Goeldner")]
    [InlineData(MissionState.Failed_AlliesKilled, "AlliesKilled 2 CamperAlliesKilled 2 CamperEnemiesKillByRaiders 2 AnyZombieEnemiesSpawned 90",
        "AlliesLost", "PeopleLost_Goeldner")]
    [InlineData(MissionState.Failed_TimeExpired, "EnemiesKilled 19", "Close", "DayLost_Tann")]
    [InlineData(MissionState.Failed_TimeExpired, "OverheatedCount 3", "Overheated", "DayLost_Tann")]
    [InlineData(MissionState.Failed_TimeExpired, "TankEnemiesRemaining 2 FiredCannon 9", "ArmourByCannon", "DayLost_Tann")]
    [InlineData(MissionState.Failed_TimeExpired, "TankEnemiesRemaining 2", "TimeOut", "DayLost_Tann")]
    [InlineData(MissionState.Failed_EnemyAtPoint, "EnemiesKilled 9", "EnemiesPassed", "DayLost_Tann")]
    [InlineData(MissionState.Failed_EnemyAtPoint, "AnyZombieEnemiesSpawned 90", "EnemiesPassed", "PeopleLost_Goeldner")]
    [InlineData(MissionState.Failed_RudidKilled, "", "Rockets", "DroneLost_Lexi")]
    [InlineData(MissionState.Invalid, "FiredAny 5", "", "")]   // broken off at once
    [InlineData(MissionState.Invalid, "FiredAny 90 HitsWithAny 5", "Misses", "DayLost_Tann")]
    [InlineData(MissionState.Completed, "AlliesSpawned 8 Soldier_MarineAlliesSpawned 8", "", "AllHome_Tann")]
    [InlineData(MissionState.Completed, "AlliesSpawned 8 AlliesKilled 2 Soldier_MarineAlliesKilled 2", "", "SomeLost_Goeldner")]
    [InlineData(MissionState.Completed, "AlliesSpawned 8 AlliesKilled 5 Soldier_MarineAlliesKilled 5", "", "HardWon_Goeldner")]
    [InlineData(MissionState.Completed, "AlliesSpawned 10 Soldier_MarineAlliesSpawned 4 LabRatAlliesSpawned 6 AlliesKilled 2 LabRatAlliesKilled 2", "", "SomeSaved_Reck")]
    [InlineData(MissionState.Completed, "AlliesSpawned 10 AlliesKilled 3 Soldier_MarineAlliesKilled 1 LabRatAlliesKilled 2", "", "SomeLost_Goeldner")]
    [InlineData(MissionState.Completed, "AlliesSpawned 2 LabRatAlliesSpawned 2 AlliesKilled 1 LabRatAlliesKilled 1 BuildingKilledByEnemy 1", "", "HardWon_Goeldner")]
    [InlineData(MissionState.Completed, "BuildingKilledByEnemy 1", "", "HouseLost_Tann")]
    [InlineData(MissionState.Completed, "BuildingKilledByEnemy 3", "", "HardWon_Goeldner")]
    public void The_results_know_what_has_happened(MissionState end, string statistics, string cause, string closing)
    {
        // The drone is struck by a soldier with rockets in each case, but the advice speaks of
        // rockets only where the end is the loss of the drone.
        using var skirmish = StrikeDrone(UnitType.SoldierRPG);
        if (cause == "Noise")
        {
            // The same statistics without these two events give SurvivorsLost. The level is LOW
            // again when the review is made, so the danger reached earlier in the mission must be
            // what counts.
            MessageManagerScript.OnFrenzyModeLevelChangeEvent(FrenzyDangerLevel.HIGH);
            MessageManagerScript.OnFrenzyModeLevelChangeEvent(FrenzyDangerLevel.LOW);   // the noise fades before the results appear
        }

        // The win rule set in StrikeDrone asks for 20 kills, so 19 at the end of the time are
        // Close. Enemies who got through with 9 killed give EnemiesPassed. For victories the share
        // and kind of the lost decide: 2 of 8 soldiers are SomeLost and 5 of 8 are HardWon, while
        // 2 lab rats of 10 allies are SomeSaved.
        SetStatistics(statistics);
        var review = new FlightReview(new(StaticDataFinder.GetMission(Mission.Challenge_T1_C1), end, GameMode.ChallengMode));
        // Interpolation turns a missing Advice into an empty text, so that one comparison serves
        // cases with and without a cause.
        Assert.Equal(cause, $"{review.Advice?.Cause}");
        Assert.Equal(closing == "" ? "" : "Closing_" + closing, review.ClosingWords.Key);
    }

    /// <summary>
    /// No statistics are set, so the difference comes from the mission and its end alone.
    /// </summary>
    [Theory]
    [InlineData(Mission.Challenge_T1_C4, MissionState.Failed_EnemyAtPoint, "DayLost")]   // a convoy gets away
    [InlineData(Mission.Challenge_T1_C7, MissionState.Failed_BuildingsDestroyed, "GroundLost")]
    public void Ground_is_lost_only_where_it_was_to_be_held(Mission mission, MissionState end, string closing)
    {
        using var skirmish = Skirmish.Endless();
        var review = new FlightReview(new(StaticDataFinder.GetMission(mission), end, GameMode.ChallengMode));
        Assert.Equal($"Closing_{closing}_Tann", review.ClosingWords.Key);
    }

    [Theory]
    [InlineData("AlliesSpawned 8 AlliesKilled 2 Soldier_MarineAlliesKilled 2", "SomeLost_Goeldner HardWon_Goeldner SomeLost_Goeldner")]
    [InlineData("AlliesSpawned 8 Soldier_MarineAlliesSpawned 8 MissionDuration 900", "AllHome_Tann AllHome_Tann")]   // no other words fit
    public void The_closing_words_change_from_flight_to_flight_where_others_fit(string statistics, string expectedWords)
    {
        using var skirmish = Skirmish.Endless();
        SetStatistics(statistics);
        var review = new FlightReview(new(StaticDataFinder.GetMission(Mission.Challenge_T1_C1), MissionState.Completed, GameMode.ChallengMode));
        // The same review is asked each time, so ClosingWords has to heed the remembered key when
        // it is read. With 2 of 8 allies lost it turns from SomeLost to HardWon and back, since
        // only the last words are avoided; where a single key fits, it is repeated.
        foreach (var expected in expectedWords.Split(' '))
        {
            Assert.Equal("Closing_" + expected, review.ClosingWords.Key);
            FlightReview.RememberClosingWords(review.ClosingWords.Key);
        }
    }

    /// <summary>
    /// Reads pairs of name and count: "AlliesKilled 6 AlliesKilledByPlayer 4" sets two statistics,
    /// at i = 0 and i = 2. A text without a space sets nothing. A name without its count would run
    /// past the end of the array, and a count that is no whole number makes int.Parse throw.
    /// </summary>
    static void SetStatistics(string statistics)
    {
        if (statistics.Split(' ') is { Length: > 1 } counts)
            for (var i = 0; i < counts.Length; i += 2)
                MessageManagerScript.SetStatEvent(counts[i], int.Parse(counts[i + 1]), UniqueUnitType.None);
    }

    /// <summary>Starts a mission whose drone an enemy has hit.</summary>
    static Skirmish StrikeDrone(UnitType attacker)
    {
        // The caller owns the skirmish and has to dispose of it, as both callers do with using.
        var skirmish = new Skirmish(m =>
        {
            m.m_WinRules = [new() { m_Condition = WinCondition.EnemiesKilled, m_Threshold = 20 }];
            m.m_FailMessageList = HVJsonHelper.Deserialize<List<StructLoseReasionConfig>>(Resources.Text("failures"))!;
        });
        skirmish.Drone.Get<HealthScript>()!.SetHealthMax(100);
        // Has to be on the drone before the hit, because the advice depends on who struck it.
        skirmish.Drone.Add<FlightRecorder>();
        skirmish.Game.Step();
        skirmish.HitFatally(skirmish.Drone, Skirmish.Enemy(attacker));
        return skirmish;
    }

    /// <summary>
    /// The mission, its end and its statistics are the same in all cases, so only the attacker's
    /// type can lead to the different causes. Raiders count as rockets, just as the soldier with
    /// rockets does in the first test.
    /// </summary>
    [Theory]
    [InlineData(UnitType.Raider, DefeatCause.Rockets)]
    [InlineData(UnitType.SAM, DefeatCause.Missiles)]
    [InlineData(UnitType.AASite, DefeatCause.Guns)]
    [InlineData(UnitType.Heli, DefeatCause.Helicopters)]
    public void A_player_whose_drone_was_shot_down_hears_what_helps_against_the_attacker(UnitType attacker, DefeatCause cause)
    {
        using var skirmish = StrikeDrone(attacker);
        var review = new FlightReview(new(StaticDataFinder.GetMission(Mission.Challenge_T1_C1), MissionState.Failed_RudidKilled, GameMode.ChallengMode));
        Assert.Equal(cause, review.Advice?.Cause);
    }

    [Theory, InlineData(true, DefeatCause.WrongCar), InlineData(false, DefeatCause.EnemiesPassed)]
    public void The_results_tell_a_VIP_missed_among_lookalikes_from_one_who_was_let_through(bool hasDoubles, DefeatCause cause)
    {
        using var skirmish = Skirmish.Endless(m => m.m_FailMessageList = HVJsonHelper.Deserialize<List<StructLoseReasionConfig>>(Resources.Text("failures"))!);
        var car = Skirmish.Enemy(UnitType.VIP);
        // The component on the car is the only difference between the two cases: with it the
        // player is told of the wrong car, without it of enemies who passed.
        if (hasDoubles)
            car.Add<Suspect>();

        // No rule was broken in play, since the end is only handed to the review. The rule that
        // names the VIP as the one who got through is therefore set by hand.
        skirmish.Mission._LoseRule = new() { m_UnitType = UnitType.VIP };
        skirmish.Game.Step();
        var review = new FlightReview(new(StaticDataFinder.GetMission(Mission.Challenge_T1_C12), MissionState.Failed_EnemyAtPoint, GameMode.ChallengMode));
        Assert.Equal(cause, review.Advice?.Cause);
    }

    /// <summary>Kills of enemies at a point aren't measured on the way.</summary>
    [Theory, InlineData(WinCondition.EnemiesKilled, 1), InlineData(WinCondition.EnemyKilledAtPoint, 0)]
    public void The_review_tells_only_what_it_knows_to_be_missing(WinCondition condition, int remainingCount)
    {
        using var skirmish = new Skirmish(m => m.m_WinRules = [new() { m_Condition = condition, m_Threshold = 20 }]);
        MessageManagerScript.SetStatEvent("EnemiesKilled", 19, UniqueUnitType.None);
        // 20 asked for less 19 killed leaves 1. For kills at a point the same 19 say nothing about
        // where the enemies died, so the count must be 0 and not a wrong 1.
        Assert.Equal(remainingCount, FlightReview.RemainingCount);
    }

    /// <summary>Flies the same mission until it has ended in this way four times, with or without a victory after each defeat.</summary>
    [Theory]
    [InlineData(MissionState.Completed, false)]
    [InlineData(MissionState.Failed_AlliesKilled, false)]
    [InlineData(MissionState.Failed_AlliesKilled, true)]
    public void Heavy_losses_are_not_always_spoken_of_in_the_same_words(MissionState end, bool isWonAfterwards)
    {
        using var skirmish = Skirmish.Endless();
        MessageManagerScript.SetStatEvent("AlliesKilled", 3, UniqueUnitType.None);
        var mission = new PlayerMissionData("Challenge_T1_C1");
        // The player's data gets a single new entry, which is also the selected one, so that the
        // ends counted below start from nothing and belong to this mission.
        PersistentDataManager.playerData!.missionData = [mission];
        PersistentDataManager.playerData.selectedMission = mission;
        // Sentences are compared and not keys, because two keys could have the same text. That
        // needs the texts loaded.
        LocalizationPlatform.LoadLocalization();
        var sentences = new HashSet<string>();
        for (var flight = 0; flight < 4; flight++)
        {
            // Counted before the review is made, so that each flight sees one more end of this
            // kind than the last. RememberClosingWords isn't called here: the words have to change
            // with the count alone.
            PersistentDataManager.SetMissionAttempts(end);   // counts one more such end
            var review = new FlightReview(new(StaticDataFinder.GetMission(Mission.Challenge_T1_C1), end, GameMode.ChallengMode));
            sentences.Add(LocalizationPlatform.GetEnglishText(review.ClosingWords.Key));
            // A victory in between must not take the defeats back to their first sentence.
            if (isWonAfterwards)
                PersistentDataManager.SetMissionAttempts(MissionState.Completed);
        }

        // The set drops duplicates, so four entries after four flights mean that no sentence was
        // repeated.
        Assert.Equal(4, sentences.Count);
        Assert.DoesNotContain(sentences, sentence => sentence.StartsWith(']'));   // a key without a text
    }
}
