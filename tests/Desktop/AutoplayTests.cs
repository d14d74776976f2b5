using System.Text.Json;

namespace Desktop.Tests;

public class AutoplayTests
{
    const string Play = "--mission Challenge_T1_C1 --autoplay --headless --seed ";

    [Fact]
    public void A_mission_that_plays_itself_goes_the_same_way_again()
    {
        using var first = new GameProcess(Play + 3);
        using var again = new GameProcess(Play + 3);
        using var other = new GameProcess(Play + 4);
        var reports = new[] { first, again, other }.Select(game =>
        {
            var (code, output, errors) = game.Result;
            Assert.Equal(0, code);
            Assert.Equal("", errors);
            return JsonDocument.Parse(Assert.Single(output.TrimEnd().Split('\n'))).RootElement;
        }).ToArray();
        Assert.Equal("Completed", reports[0].GetProperty("endState").GetString());

        var hashes = reports.Select(report => report.GetProperty("stateHash").GetString()).ToArray();
        Assert.Equal(hashes[0], hashes[1]);
        Assert.NotEqual(hashes[0], hashes[2]);
    }
}
