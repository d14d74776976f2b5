/*
 * Checks matches between players: their clock, their winner and the order of their challenges. A
 * match measures time through the current MatchConnection, which SharedClock replaces to shift it
 * against the local game. Challenges are built as analysts by Challenge and handed to
 * MissionChallengeManager, which keeps them by mission and activates them in turn. Victories are
 * read from the statistic MissionCompleted.
 */
namespace Kestrova.Tests;

public class MatchTests
{
    /// <summary>
    /// The custom contexts leave starting and ending to explicit calls, so a challenge does not run
    /// merely because a mission does.
    /// </summary>
    static AnalystScript Challenge(string key, string statistic, int target)
    {
        var record = new AchievementStaticData
        {
            pk = key, type = AchievementType.Challenge,
            m_ActivateContext = ActivationContext.CustomStart, m_DeactivateContext = ActivationContext.CustomEnd,
        };
        record.eventConditionStaticDataList.Add(
            new() { pk = key, statKey = StatsKey.Parse(statistic), m_Operator = ">=", target = target });
        return StaticAchievementManager.BuildAnalyst(record, loadProgress: false);
    }

    [Fact]
    public void Earlier_pauses_cost_a_match_no_time()
    {
        using var skirmish = new Skirmish(m => m.m_WinRules = [new() { m_Condition = WinCondition.CompleteAllChallenges }],
            GameMode.PVPMode);
        // 20 seconds run while time stands still, before the match begins; the elapsed time must
        // then show just the 5 seconds that follow.
        Time.Scale = 0;
        skirmish.Game.Run(20);
        Time.Scale = 1;
        MessageManagerScript.MissionStartEvent();
        skirmish.Game.Run(5);
        Assert.Equal(5, MissionManagerScript.MissionTimeElapsed, 0.1f);
    }

    /// <summary>The connection to a match whose time may be ahead of this game.</summary>
    sealed class SharedClock : MatchConnection
    {
        /// <summary>
        /// Seconds added to the local time; tests may change it while the match runs.
        /// </summary>
        public float Ahead;

        public override float MatchTimeElapsed => Time.Now + Ahead;

        /// <summary>
        /// Registers the clock as soon as it is created, so the match uses it from its setup on.
        /// </summary>
        protected override void OnCreated() => Current = this;
    }

    /// <summary>
    /// A latecomer finds the clock 50 seconds ahead during setup; on a slow machine it jumps ahead
    /// after the start. Both must end by the shared time, not by their own.
    /// </summary>
    [Theory, InlineData(50, 0), InlineData(0, 50)]
    public void A_match_ends_at_the_same_moment_for_latecomers_and_slow_machines(float secondsLate, float secondsBehind)
    {
        SharedClock clock = null!;
        using var skirmish = new Skirmish(m =>
        {
            m.m_WinRules = [new() { m_Condition = WinCondition.CompleteAllChallenges }];
            clock = new SceneObject("Clock").Add<SharedClock>(sharedClock => sharedClock.Ahead = secondsLate);
            PVP_ChallengesManager.Self.SetPvpChallengsData(PVPFightData.Load()!.MissionPK, 42);
        }, GameMode.PVPMode);
        clock.Ahead += secondsBehind;
        // Stops one second before the end by the shared clock. The further 1.1 seconds then pass
        // the end by about 0.1.
        skirmish.Game.Run(PVP_ChallengesManager.Self.MissionDuration - clock.MatchTimeElapsed - 1);
        Assert.False(MissionManagerScript.IsPVPTimeExpired);
        skirmish.Game.Run(1.1f);
        Assert.True(MissionManagerScript.IsPVPTimeExpired);
    }

    [Theory, InlineData(3, 1), InlineData(1, 0)]
    public void Only_the_first_in_the_standings_has_won(int completedCount, int victories)
    {
        using var skirmish = new Skirmish(m => m.m_WinRules = [new() { m_Condition = WinCondition.CompleteAllChallenges }], GameMode.PVPMode);
        var players = PVP_ChallengesManager.Self.MultiplayerData;
        // The local player, number 1, completes three challenges or one; the rival completes two.
        // All take 40 seconds, so the number completed decides.
        foreach (var (actorNumber, wonCount) in new[] { (1, completedCount), (2, 2) })
        {
            var player = players.AddPlayer(actorNumber);
            for (var challenge = 0; challenge < 3; challenge++)
                player.ChallengeProgress.AddChallenge(elapsedTime: 40, challenge, challenge < wonCount ? PVP_CHALLENGE_STATUS.Completed : PVP_CHALLENGE_STATUS.Failed);

            player.Score.SetScore(player.ChallengeProgress);
        }

        players.MyPlayerTriggers!.SetTrigger(PVP_PlayerTriggers.eTriggers.Rewarded, bUpdateNow: false);   // only a player who was paid can have won
        MessageManagerScript.PVPGameEnd(MissionState.Completed);
        skirmish.Game.Run(3);
        // The mission counts as completed for the loser as well; the statistic alone tells who has
        // won.
        Assert.Equal(MissionState.Completed, MissionManagerScript.GetMissionState());
        Assert.Equal(victories, Skirmish.Stat("MissionCompleted"));
    }

    [Fact]
    public void A_challenge_counts_from_0_and_leaves_lifetime_statistics_alone()
    {
        using var skirmish = new Skirmish(_ => { }, GameMode.PVPMode);
        // Seven earlier kills exceed the target of 1, so a challenge that started from the
        // lifetime value would be complete at once.
        PersistentDataManager.playerData!.statData.Add(new("TankEnemiesKilled", 7));
        var challenge = Challenge("tanks", "TankEnemiesKilled", 1);
        challenge.ResetEventConditions(bResetStats: true);
        Assert.Equal(0, challenge.m_Conditions[0].m_count);
        Assert.Equal(7, PersistentDataManager.GetStats("TankEnemiesKilled")!.statValue);
    }

    [Fact]
    public void A_match_runs_one_challenge_after_the_other()
    {
        const string Mission = "Challenge_T1_C1";
        using var skirmish = new Skirmish(
            m => m.m_WinRules = [new() { m_Condition = WinCondition.CompleteAllChallenges }], GameMode.PVPMode);
        AnalystScript[] all =
        [
            Challenge("tanks", "TankEnemiesKilled", 1), Challenge("jeeps", "JeepEnemiesKilled", 2),
            Challenge("any", "EnemiesKilled", 1),
        ];
        var manager = MissionChallengeManager.Self;
        manager.SetPvpChallengs([.. all], Mission);
        var won = new List<string>();
        // The manager does not move on by itself when a challenge is won: this handler has to
        // start the next one.
        MessageManagerScript.ChallengeCompletedEventList.Add(challenge =>
        {
            won.Add(challenge.m_AchievementPK);
            manager.ActivateNextChallenge(challenge, _isFaled: false);
        });

        manager.ActivateChallenge(all[0], bActivate: true);
        // Killed while "tanks" is active, so it must not count for "jeeps", which starts when the
        // tank falls.
        skirmish.Kill(Skirmish.Enemy(UnitType.Jeep));
        skirmish.Kill(Skirmish.Enemy(UnitType.Tank));
        Assert.Equal(["tanks"], won);
        Assert.Equal([false, true, false], all.Select(challenge => challenge.m_Active));

        skirmish.Kill(Skirmish.Enemy(UnitType.Jeep));
        Assert.Equal(["tanks"], won);   // the first jeep was killed before its challenge
        // Failing a challenge also moves on. Finished ones leave the manager's list, so "any"
        // alone remains.
        manager.ActivateNextChallenge(all[1], _isFaled: true);
        Assert.Equal([all[2]], manager.AnalystsDictionary[Mission]);
        skirmish.Kill(Skirmish.Enemy());
        Assert.Equal(["tanks", "any"], won);
    }
}
