/*
 * Checks that the clock follows the services' time once a readable answer has come, even with the
 * game's time stopped. A local server hands out prepared answers in order; the first two are no
 * times and must leave the device's time in force.
 */
namespace Kestrova.Tests;

public class ServiceClockTests
{
    [Fact]
    public void The_services_time_counts_once_they_tell_it_also_while_the_game_stands_still()
    {
        using var game = new Game();
        var answers = new Queue<string>(["", "<html>Soon</html>", "1700000000", "1700005000"]);
        using var server = new LocalServer(game, _ => new(answers.Dequeue()));
        var device = ServerTime.RealTime;
        new SceneObject("Clock").Add<ServiceClock>();
        OnlineServices.Use(server.Url);
        game.Run(1);
        Assert.InRange(ServerTime.RealTime, device, device + 60);
        Time.Scale = 0;
        // One answer left means that 1700000000 was the last one taken. Of the 12 seconds that
        // follow 5 don't count, which gives 1700000007.
        Assert.True(game.RunUntil(() => answers.Count == 1, 11));
        game.Run(12);   // after an answer, the clock stands still for 5 seconds
        Assert.InRange(ServerTime.RealTime, 1700000006.9, 1700000007.1);

        // Coming back from a pause makes the clock ask again, which fetches the last answer.
        game.SetProgramPaused(true);
        game.SetProgramPaused(false);
        Assert.True(game.RunUntil(() => ServerTime.RealTime is >= 1700005000 and < 1700005001, 6));
    }
}
