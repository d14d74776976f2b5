/*
 * Plays the menus with a fixed seed once the templates are registered, and expects no faults and
 * at least 15 screens.
 */
using Kestrova.Benchmarks.Menus;

namespace Desktop.Tests;

public sealed class RestlessTests
{
    [Fact]
    public void Players_who_press_anything_get_around_and_break_nothing()
    {
        GameAssemblies.RegisterTemplates();
        var (faults, screens) = RestlessBench.FindFaults(players: 2, actionCount: 1000, seed: 5);
        Assert.Empty(faults);
        Assert.InRange(screens, 15, 1000);
    }
}
