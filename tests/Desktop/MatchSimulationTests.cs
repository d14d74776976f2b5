using Kestrova.Benchmarks.Online;

namespace Desktop.Tests;

public sealed class MatchSimulationTests
{
    [Fact]
    public void Two_pilots_fly_a_match_against_the_game_and_agree_on_its_end()
    {
        const int MaxFrames = 30 * 500;
        GameAssemblies.RegisterTemplates();
        using var simulation = new MatchSimulation(1);
        simulation.AddPilot();
        simulation.AddPilot();
        for (var frame = 0; frame < MaxFrames && simulation.PilotResults < 2; frame++)
            simulation.RunFrame();

        simulation.End();
        Assert.Empty(simulation.Faults);
        Assert.Equal(1, simulation.Matches);
        Assert.Equal(2, simulation.PilotResults);
    }
}
