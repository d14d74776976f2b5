using Kestrova.Benchmarks.Online;
using Kestrova.Tests;

namespace Desktop.Tests;

public sealed class MatchDayTests
{
    [Fact]
    public void Two_pilots_fly_a_match_against_the_game_and_agree_on_its_end()
    {
        const int MaxFrames = 30 * 500;
        GameAssemblies.RegisterTemplates();
        using var day = new MatchDay(1);
        day.AddPilot();
        day.AddPilot();
        for (var frame = 0; frame < MaxFrames && day.PilotResults < 2; frame++)
            day.RunFrame();

        day.End();
        Assert.Empty(day.Faults);
        Assert.Equal(1, day.Matches);
        Assert.Equal(2, day.PilotResults);
    }
}
