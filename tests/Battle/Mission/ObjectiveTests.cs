/*
 * Follows one won mission from its kills to the player's saved data. The win threshold is taken
 * from the mission's own objective, so that victory and objective come together; then the test
 * looks at the stored file, the objective manager and, after a change of scene, both sets of
 * statistics.
 */
namespace Kestrova.Tests;

public class ObjectiveTests
{
    [Fact]
    public void A_won_mission_reaches_its_objective_once_and_the_player_keeps_what_was_done()
    {
        const string Mission = "Challenge_T1_C1";
        var requiredKills = 0;
        using var skirmish = new Skirmish(m =>
        {
            // Read in the callback and captured, so that the win rule and the loop of kills below
            // use the same number as the objective.
            requiredKills = StaticDataFinder.GetMission(Mission)!.objective!.primaryEventCondition!.target;
            m.m_WinRules = [new() { m_Condition = WinCondition.EnemiesKilled, m_Threshold = requiredKills, m_UnitType = UnitType.Any }];
        });
        for (var i = 0; i < requiredKills; i++)
            skirmish.Kill(Skirmish.Enemy());

        // The kills alone complete nothing yet: the event is recorded only once the game has run
        // on and the mission has ended.
        Assert.False(PersistentDataManager.CheckMissionEventCompleted(Mission));
        skirmish.Game.Run(2);
        Assert.True(PersistentDataManager.CheckMissionEventCompleted(Mission));
        // Reads the stored text back instead of the data in memory, which proves that the kills
        // were saved and not just counted.
        var saved = PersistentDataManager.DeserializeFromXML<PlayerData>(Prefs.GetText(PersistentDataManager.PlayerDataStorageId));
        Assert.Equal(requiredKills, saved.statData.Find(stat => stat.pk == "AllSoldierEnemiesKilledByPlayer")?.statValue);

        var objectives = MissionObjectiveManager.Self;
        // Single fails on none as well as on two, so an objective that is reported twice is
        // noticed here.
        Assert.Single(objectives.RecentlyCompletedAnalysts);
        objectives.CompleteAllRecentlyComplete();
        var objective = Assert.Single(PersistentDataManager.GetCompletedObjectivesForAMission(Mission)!);
        Assert.Equal(CompletionState.complete, objective.m_completionState);

        Scene.Load("menu", () => { });
        skirmish.Game.Run(0.1f);
        // Loading another scene clears the mission's own counters, while the player's totals below
        // must keep the same kills.
        Assert.Equal(0, Skirmish.Stat("EnemiesKilled"));
        Assert.Equal(requiredKills, PersistentDataManager.GetStats("AllSoldierEnemiesKilledByPlayer")!.statValue);
        Assert.Equal(1, PersistentDataManager.GetStats("MissionCompleted")!.statValue);
        Assert.All(PersistentDataManager.playerData!.statData, stat => Assert.True(float.IsFinite(stat.statValue)));
    }
}
