namespace World.Tests;

public sealed class NewsreelSceneTests
{
    /// <summary>Plays every newsreel to its end.</summary>
    [Fact]
    public void Every_newsreel_has_something_to_show()
    {
        GameAssemblies.RegisterTemplates();
        string[] reels;
        using (new Game())
            reels = Array.ConvertAll(HVJsonHelper.Deserialize<Newsreel[]>(Resources.Text("newsreels.json"))!, reel => reel.Key);

        Assert.NotEmpty(reels);
        Parallel.ForEach(reels, new() { MaxDegreeOfParallelism = 3 }, reel =>
        {
            using var game = new Game();
            Assert.False(Scene.Load(NewsreelScreen.ScenePrefix + reel).Failed);
            game.Run(Newsreel.Duration);
            Assert.True(game.Errors.Count == 0, $"{reel}: {string.Join('\n', game.Errors)}");
            Assert.True(game.Drawing.Cameras.Count == 1, $"{reel} has {game.Drawing.Cameras.Count} cameras.");
        });
    }
}
