namespace Engine.Tests;

public class TwoGamesTests
{
    sealed class Wanderer : Component
    {
        protected override void OnFrame() =>
            Position += new Vector3(Game.Current.Random.NextSingle(), 0, Game.Current.Random.NextSingle()) * Time.Delta;
    }

    static ulong Play()
    {
        using var game = new Game(seed: 5);
        for (var i = 0; i < 50; i++)
            new SceneObject("w").Add<Wanderer>();
        game.Run(20);
        return game.Hash();
    }

    [Fact]
    public void Eight_games_side_by_side_end_like_one_alone()
    {
        var alone = Play();
        var hashes = new ulong[8];
        Parallel.For(0, 8, i => hashes[i] = Play());
        Assert.All(hashes, hash => Assert.Equal(alone, hash));
    }
}
