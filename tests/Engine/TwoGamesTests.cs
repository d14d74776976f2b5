/*
 * Checks that games running at the same time on several threads don't disturb each other. Play
 * builds a seeded game with forty boxes and forty wandering kickers, runs it and returns a hash of
 * how it ended. The test plays once alone, then eight times in parallel, and expects the same hash
 * from each.
 */
namespace Engine.Tests;

public class TwoGamesTests
{
    /// <summary>Walks at random, and pushes bodies in front of it.</summary>
    sealed class Kicker : Component
    {
        protected override void OnStarted() => Every(2, Go);

        void Go()
        {
            var random = Game.Current.Random;
            Get<NavAgent>()!.Destination = new(random.Next(-40, 40), 0, random.Next(-40, 40));
            foreach (var hit in Physics.Overlap(Position, 4))
                hit.Collider.Body?.AddExplosion(500, Position);
        }
    }

    static ulong Play()
    {
        using var game = new Game(seed: 5);
        game.Drawing.Ground = new(100);
        new SceneObject("ground").Add<GroundCollider>();
        for (var i = 0; i < 40; i++)
        {
            var position = new Vector3(game.Random.Next(-40, 40), 0, game.Random.Next(-40, 40));
            var box = new SceneObject("box") { Position = position + Vector3.UnitY };
            box.Add<BoxCollider>();
            // Three boxes in four get a body, 30 of the 40. Those at i = 0, 4, 8 and so on have
            // none, and Go passes over them by its null check.
            if (i % 4 > 0)
                box.Add<Body>();

            var kicker = new SceneObject("kicker") { Position = position + Vector3.One * 2 };
            kicker.Add<NavAgent>();
            kicker.Add<CapsuleCollider>();
            kicker.Add<Kicker>();
        }

        game.Run(10);
        Assert.Empty(game.Errors);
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
