using Kestrova.Benchmarks.Online;

namespace Desktop.Tests;

public sealed class LiarsTests
{
    [Fact]
    public void Strangers_who_say_anything_in_a_room_spoil_no_match()
    {
        GameAssemblies.RegisterTemplates();
        Assert.Empty(LiarsBench.PlayMatches(seed: 14, matches: 4).Faults);
    }
}
