/*
 * Checks how the game's static data is requested, by calling the service repeatedly against a
 * local server that records what it is asked. No player logs in before the calls.
 */
namespace Kestrova.Tests;

public class GameServiceTests
{
    [Fact]
    public void The_games_data_is_asked_for_without_a_login_and_past_old_copies()
    {
        using var game = new Game();
        using var server = new LocalServer(game, _ => new("""{"success": true}"""));
        OnlineServices.Use(server.Url);
        for (var time = 0; time < 20; time++)
        {
            var call = GameService.GetStaticGameData();
            Assert.True(game.RunUntil(() => call.HasEnded, 5));
            Assert.True(call.Succeeded);
        }

        var version = $"/game/data/get_game_static_data/?v={PluginKeyMaster.Instance.CurrentGameVersion}";
        Assert.All(server.Requests, request =>
        {
            Assert.Equal("GET", request.Method);
            Assert.StartsWith(version, request.Path);
        });
        // The address ends with a random number, which makes caches ask the server.
        var ends = server.Requests.Select(request => int.Parse(request.Path[version.Length..])).Distinct().ToArray();
        // What follows the version must be a plain number, or the parsing above throws. Twenty
        // calls that all got the same number would mean that it isn't random.
        Assert.True(ends.Length > 1);
        Assert.All(ends, end => Assert.InRange(end, 1, 23));
    }
}
