using Kestrova;
using Kestrova.World;

namespace World.Tests;

public class FightTests
{
    static Game NewBattle()
    {
        var game = new Game();
        Template.Take(typeof(UnitTemplates).Assembly);
        new SceneObject("Pool") { Tag = "ObjectPool" }.Add<PoolManagerScript>();
        var mission = new SceneObject("Mission").Add<MissionManagerScript>(m =>
            m.m_WinRules = [new() { m_Condition = WinCondition.TimeExpired, m_Threshold = 1000 }]);
        game.Step();
        mission.startMission();
        return game;
    }

    static List<SceneObject> Squad(string unit, int count, float z) =>
        Enumerable.Range(0, count).Select(i => Resources.Template($"Units/{unit}")!.New(new(i * 4, 0, z))).ToList();

    [Fact]
    public void Two_squads_fight_until_one_is_gone()
    {
        using var game = NewBattle();
        var squads = new[] { Squad("Rifleman", 6, 30), Squad("Marine", 4, 0) };
        Assert.True(game.RunUntil(() => squads.Any(squad => squad.All(man => man.Get<HealthScript>()!.m_Dead)), 120));
        Assert.Empty(game.Errors);
    }
}
