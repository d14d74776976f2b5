namespace Desktop.Tests;

public class TourTests
{
    [Fact]
    public void Somebody_who_starts_for_the_first_time_gets_into_a_mission_and_home_again()
    {
        using var game = new Started("--size 640x360 --seed 1 --tour DIR/pictures");
        Assert.Equal((0, "", ""), game.Result);
        var pictures = Directory.GetFiles(game.PathOf("pictures")).Select(file => Path.GetFileName(file)).Order().ToArray();
        Assert.Equal("01-agreement.png", pictures[0]);
        Assert.EndsWith("-home-again.png", pictures[^1]);
    }
}
