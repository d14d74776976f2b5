/*
 * Plays logins against the local services and compares the reported events as one text, so that
 * their order and number count too. Listen adds handlers that append a short word or an error code
 * to a shared list; Enter empties the list, starts the login and joins what has arrived. Listen
 * has to run first for each game that is started, as the static events belong to the current game.
 */
namespace Kestrova.Tests;

public sealed class LoginSequenceTests : IDisposable
{
    readonly LocalServices services = new();
    readonly List<string> events = [];

    public void Dispose() => services.Dispose();

    /// <summary>Goes online, and returns what the game is told until it is logged in or has given up.</summary>
    string Enter(HeadlessGame machine)
    {
        // The list is emptied only once Login.Current is there, so that nothing from an earlier
        // login gets into the returned text.
        machine.RunUntil(() => Login.Current != null);
        events.Clear();
        HV_AsyncController.Init();
        HV_AsyncMultiplayer.Init();
        machine.RunUntil(() => events.Exists(text => text is "in" or "given up"));
        // Three more seconds let a late or doubled event still reach the text, where the exact
        // comparison would show it.
        machine.Run(3);
        return string.Join(", ", events);
    }

    void Listen()
    {
        HV_AsyncMultiplayer.OnAsyncSuccessEvent.Add((_, _) => events.Add("time"));
        HV_AsyncMultiplayer.OnCreateLoginSuccessEvent.Add((_, _) => events.Add("created"));
        HV_AsyncMultiplayer.OnLoginSuccessEvent.Add((_, _) => events.Add("in"));
        HV_AsyncMultiplayer.OnCreateLoginFailureEvent.Add((code, _, _) => events.Add($"{code}"));
        HV_AsyncMultiplayer.OnLoginFailureEvent.Add((code, _, _) => events.Add($"{code}"));
        HV_AsyncController.OnLoginGivenUp.Add(() => events.Add("given up"));
    }

    [Fact]
    public void A_new_player_gets_a_profile_once_and_comes_straight_in_from_then_on()
    {
        using var machine = new HeadlessGame(services);
        Listen();
        Assert.Equal("time, created, in", Enter(machine));
        var player = HV_Player.Current!;
        Assert.Equal(machine.PlayerId, player.userName);
        Assert.Equal("", string.Join(", ", machine.Errors));
        Assert.All(Enumerable.Range(1, 4), kind => Assert.True(player.wallet.HasCurrency($"currency_{kind}")));

        machine.Restart();
        Listen();
        Assert.Equal("time, in", Enter(machine));
        for (var times = 0; times < 3; times++)
        {
            HV_AsyncController.LogOut(bWithFBLogout: false);
            Assert.Null(HV_Player.Current);
            // Code -10004 goes with E_PROFILE_EXISTS: after a logout the sequence passes through
            // this refusal, creates nothing and still ends in a login.
            Assert.Equal("time, -10004, in", Enter(machine));
        }
    }

    /// <summary>The machine remembers a player from before the account was changed. The login is also asked for in each frame, as by hasty presses.</summary>
    [Fact]
    public void An_earlier_player_on_the_machine_is_no_obstacle()
    {
        using var other = new HeadlessGame(services);
        Listen();
        Enter(other);
        using var machine = new HeadlessGame(services);
        Listen();
        Enter(machine);
        HV_AsyncController.LogOut(bWithFBLogout: false);
        var stranger = other.PlayerId;
        // Reading other.PlayerId made the other game current, so without this switch the
        // stranger's name would be written to the wrong machine's Prefs.
        machine.MakeCurrent();
        Prefs.Set("HV_AM_userName", stranger);
        Prefs.Set("HV_AM_loginType", (int)HV_Login_Type.UserName);
        events.Clear();
        HV_AsyncController.Init();
        machine.RunUntil(() =>
        {
            HV_AsyncMultiplayer.Init();   // each call asks for the login again
            return events.Exists(text => text is "in" or "given up");
        });
        machine.Run(3);
        // The time answers are left out because their number depends on how many frames asked; the
        // rest must come just once each.
        Assert.Equal("-10003, -10004, in", string.Join(", ", events.Where(text => text != "time")));
        Assert.Equal(machine.PlayerId, HV_Player.Current!.userName);
    }
}
