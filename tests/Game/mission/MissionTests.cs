/*
 * Plays a skirmish that is won when a clock of 60 seconds runs out, and checks that killing an
 * enemy before then is counted but doesn't end the mission.
 */
namespace Kestrova.Tests;

public class MissionTests
{
    static WinRule Kill(int count, UnitType type = UnitType.Any) =>
        new() { m_Condition = WinCondition.EnemiesKilled, m_Threshold = count, m_UnitType = type };

    static SceneObject Point(Vector3 at = default) => new("Point") { Position = at };

    [Fact]
    public void A_mission_of_endurance_is_won_by_its_clock_and_by_nothing_else()
    {
        using var field = new Skirmish(m =>
        {
            m.m_WinRules = [new() { m_Condition = WinCondition.TimeExpired, m_Threshold = 60 }];
            m.m_LossRules = [new() { m_Condition = LossCondition.EnemyAtPoint, m_Threshold = 3, m_UnitType = UnitType.Any, m_Points = [Point()] }];
        });
        var game = field.Game;
        game.Run(10);
        field.Kill(Skirmish.Enemy());
        game.Run(49.9f);
        Assert.Equal(MissionState.InProgress, MissionManagerScript.GetMissionState());
        // The runs so far add up to 59.9 seconds, just short of the threshold; this one brings
        // them to 61.6.
        game.Run(1.7f);
        Assert.Equal(MissionState.Completed, MissionManagerScript.GetMissionState());
        Assert.Equal(1, Prefs.GetInt("InfantryKills"));
    }
}
