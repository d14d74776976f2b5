/*
 * Plays one machine against local services and checks that its cash reaches them after a break in
 * service and after a restart of the game.
 */
namespace Kestrova.Tests;

public sealed class CloudSaveTests : IDisposable
{
    readonly LocalServices services = new();

    public void Dispose() => services.Dispose();

    [Fact]
    public void Progress_reaches_the_services_whenever_they_are_there()
    {
        using var machine = new Machine(services);
        Assert.Equal("", machine.Player);   // the game has started; nobody has waited
        machine.Run(5);
        var (player, start) = (machine.Player, machine.Cash);
        Assert.NotEqual("", player);
        Assert.Equal(start, machine.CashThere());

        // The 100 are earned while the services are away, so they can only arrive in the 31
        // seconds run after the restart.
        services.Restart(meanwhile: () =>
        {
            machine.Earn(100);
            machine.Run(60);
        });
        machine.Run(31);
        Assert.Equal(start + 100, machine.CashThere());

        machine.Earn(10);
        machine.Start();   // before anybody could answer
        machine.Run(5);
        Assert.Equal((player, start + 110, start + 110), (machine.Player, machine.Cash, machine.CashThere()));
    }
}
