/*
 * Checks what is kept of a lost mission: its name, how often the drone was shot down and whether
 * time ran out.
 */
namespace Kestrova.Tests;

public class LastDefeatTests
{
    [Fact]
    public void The_crew_remembers_a_defeat_until_the_next_victory()
    {
        using var skirmish = new Skirmish(_ => { });
        MessageManagerScript.SetStatEvent("EnemiesRemaining", 12, UniqueUnitType.None);   // a defeat by time counts as one only with ten or more enemies left
        // Ends the mission in the given state and sums up the record as text, empty when none is
        // kept.
        string End(MissionState end)
        {
            LastDefeat.Update(new(StaticDataFinder.GetMission(Mission.Challenge_T1_C1), end, GameMode.ChallengMode), null);
            return LastDefeat.Saved is { ShotDown: var timesShotDown } kept ? $"{kept.Mission} {timesShotDown} {kept.HasTimeRunOut}" : "";
        }
        Assert.Equal("Challenge_T1_C1 1 False", End(MissionState.Failed_RudidKilled));
        Assert.Equal("Challenge_T1_C1 2 False", End(MissionState.Failed_RudidKilled));
        // A defeat by time replaces the record of the two before, so the count of shots down
        // returns to 0.
        Assert.Equal("Challenge_T1_C1 0 True", End(MissionState.Failed_TimeExpired));
        Assert.Equal("", End(MissionState.Completed));
    }
}
