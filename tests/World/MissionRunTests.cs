using Kestrova;
using Kestrova.World;

namespace World.Tests;

/// Lets every shipped mission run without a player, and watches how its units get along.
public sealed class MissionRunTests
{
    const int Long = 200, Patience = 15;
    const float OffTheGround = 0.7f, Near = 3;

    /// Where a unit was when it last got anywhere.
    sealed record Step(Vector3 Place, float Time);

    [Theory, MemberData(nameof(MissionFileTests.All), MemberType = typeof(MissionFileTests))]
    public void Nobody_floats_gets_stuck_or_stands_in_a_wall(string id)
    {
        using var game = new Game();
        Template.Take(typeof(MissionScene).Assembly);
        Template.Take(typeof(UnitTemplates).Assembly);
        game.Scenes.Sources.Add(MissionScene.Find);
        var (faults, steps) = (new List<string>(), new Dictionary<SceneObject, Step>());
        game.Log.Written += (level, text) => faults.AddRange(level == LogLevel.Note ? [] : [text]);
        Assert.True(MissionStart.Play(id));
        game.Run(0.1f);
        MissionManagerScript.Instance!.m_LossRules = [];
        MissionManagerScript.Instance.startMission();
        for (var second = 0; second < Long && faults.Count == 0; second++)
        {
            game.Run(1);
            foreach (var unit in new[] { "Soldier", "Vehicle", "civilian" }.SelectMany(Scene.FindAllByTag))
                if (unit.Get<HealthScript>() is { m_Dead: false } && unit.Get<NavAgent>() is { } agent)
                    Watch(unit, agent);
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        Assert.Empty(game.Errors);
        Assert.NotEmpty(steps);

        void Watch(SceneObject unit, NavAgent agent)
        {
            if (!Navigation.Nearest(unit.Position, OffTheGround, out _))
                faults.Add($"{unit} stands at {unit.Position} at {Time.Now:0} s, where nobody can stand.");
            var isOnItsWay = agent is { HasPath: true, Stopped: false, Speed: > 0, Remaining: > Near }
                && unit.Get<AgentTankPhysicsMoveScript>() is { HasTarget: false };
            if (!steps.TryGetValue(unit, out var last) || !isOnItsWay || Vector3.Distance(last.Place, unit.Position) > Near)
                steps[unit] = new(unit.Position, Time.Now);
            else if (Time.Now - last.Time > Patience)
                faults.Add($"{unit} is stuck at {unit.Position} at {Time.Now:0} s, on its way to {agent.Destination}.");
        }
    }
}
