/*
 * Lets the game tour its own screens, saving pictures on the way, and judges the tour by exit
 * code, output, log and the names of the pictures.
 */
namespace Desktop.Tests;

public class TourTests
{
    /// <summary>Somebody who starts for the first time, and somebody who has come as far as the matches and the events.</summary>
    [Theory]
    [InlineData("--services off", "agreement", "home-again")]
    [InlineData("--services DIR/services --level 20", "matches", "board-later")]
    public void A_tour_goes_through_flights_and_their_results_and_home_again(string player, string first, string last)
    {
        using var game = new GameProcess($"--size 640x360 --seed 1 --tour DIR/pictures {player}");
        var (code, output, log) = game.Result;
        Assert.Equal(0, code);
        Assert.Equal("", output);
        Assert.DoesNotContain(log.Split("\n"), line => line != "" && !line.StartsWith("Note: "));
        // The number in front makes the order of the names that of the tour, so its first and last
        // screens can be checked.
        var pictures = Directory.GetFiles(game.PathOf("pictures")).Select(file => Path.GetFileNameWithoutExtension(file)).Order().ToArray();
        Assert.Equal($"01-{first}", pictures[0]);
        Assert.EndsWith($"-{last}", pictures[^1]);
    }

    [Fact]
    public void A_tour_ends_when_the_system_asks_for_it()
    {
        using var game = new GameProcess("--size 640x360 --seed 1 --tour DIR/pictures");
        // One picture proves that the tour has begun; the missing last one proves that it was cut
        // short.
        SpinWait.SpinUntil(() => File.Exists(game.PathOf("pictures/01-agreement.png")), TimeSpan.FromMinutes(5));
        game.Terminate();
        Assert.Equal(0, game.Result.Code);
        Assert.Empty(Directory.GetFiles(game.PathOf("pictures"), "*-home-again.png"));
    }
}
