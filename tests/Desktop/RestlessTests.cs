using Kestrova.Benchmarks.Menus;
using Kestrova.Tests;

namespace Desktop.Tests;

public sealed class RestlessTests
{
    [Fact]
    public void Whoever_presses_anything_gets_around_and_breaks_nothing()
    {
        Rooms.Open();
        var (faults, screens) = RestlessBench.Find(players: 2, deeds: 1000, seed: 5);
        Assert.Empty(faults);
        Assert.InRange(screens, 15, 1000);
    }
}
