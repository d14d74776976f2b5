namespace Engine.Tests;

public class PhysicsTests
{
    sealed class Feeler : Component
    {
        public readonly List<string> Felt = [];

        [Message] void OnCollisionEnter(Contact contact) => Felt.Add("hit " + contact.Other.Name);
        [Message] void OnCollisionExit(Contact contact) => Felt.Add("left " + contact.Other.Name);
        [Message] void OnTriggerEnter(Contact contact) => Felt.Add("in " + contact.Other.Name);
        [Message] void OnTriggerExit(Contact contact) => Felt.Add("out " + contact.Other.Name);
    }

    static SceneObject Box(string name, Vector3 at, Vector3 size, Action<SceneObject>? build = null)
    {
        var box = new SceneObject(name) { Position = at };
        build?.Invoke(box);
        box.Add<BoxCollider>(c => c.Size = size);
        return box;
    }

    static Game WithGround(Func<float, float, float> height)
    {
        var game = new Game();
        var ground = game.Drawing.Ground = new();
        for (var i = 0; i < ground.Heights.Length; i++)
            ground.Heights[i] = height(i % Ground.Points * 2 - 512, i / Ground.Points * 2 - 512);
        new SceneObject("ground").Add<GroundCollider>();
        return game;
    }

    static float Hills(float x, float z) => 8 * MathF.Sin(x * 0.05f) * MathF.Cos(z * 0.04f);

    [Fact]
    public void Rays_find_the_nearest_first_on_their_layers_only()
    {
        using var game = new Game();
        Box("far", new(0, 0, 20), new(2));
        Box("near", new(0, 0, 10), new(2)).Layer = 3;
        Box("volume", new(0, 0, 15), new(2)).Get<BoxCollider>()!.IsTrigger = true;
        Assert.True(Physics.Ray(default, Vector3.UnitZ, out var hit));
        Assert.Equal(("near", 9f, -Vector3.UnitZ), (hit.Object.Name, hit.Distance, hit.Normal));
        var names = new List<string>();
        foreach (var one in Physics.RayAll(default, Vector3.UnitZ, layers: ~Layers.Mask(3)))
            names.Add(one.Object.Name);
        Assert.Equal(["volume", "far"], names);
        Assert.False(Physics.Ray(new(0, 0, 20), Vector3.UnitZ));
    }

    [Fact]
    public void A_ball_falls_onto_a_floor_and_rests()
    {
        using var game = new Game();
        Box("floor", new(0, -1, 0), new(10, 2, 10));
        var ball = new SceneObject("ball") { Position = new(0, 3, 0) };
        ball.Add<SphereCollider>();
        ball.Add<Body>();
        var felt = ball.Add<Feeler>().Felt;
        game.Run(4);
        Assert.Equal(0.5f, ball.Position.Y, 0.03f);
        Assert.Equal(["hit floor"], felt);
        Assert.True(ball.Get<Body>()!.IsAsleep);
    }

    [Fact]
    public void Debris_comes_to_rest_on_the_hills()
    {
        using var game = WithGround(Hills);
        var random = new Random(1);
        var pieces = Enumerable.Range(0, 60).Select(_ => Box("piece",
            new(random.Next(-200, 200), 30, random.Next(-200, 200)), new(0.3f + random.NextSingle()), o => o.Add<Body>()))
            .ToList();
        game.Run(10);
        Assert.All(pieces, p => Assert.InRange(p.Position.Y - Hills(p.Position.X, p.Position.Z), 0, 1.2f));
    }

    [Fact]
    public void A_fast_shot_is_felt_by_whoever_stands_in_its_way()
    {
        using var game = new Game();
        var soldier = Box("soldier", new(0, 0, 30), new(0.5f, 2, 0.5f), o => o.Add<Body>(b => b.IsKinematic = true));
        var felt = soldier.Add<Feeler>().Felt;
        var shot = Box("shot", default, new(0.1f), o => o.Add<Body>(b => b.IsKinematic = true));
        shot.Get<Body>()!.Velocity = new(0, 0, 300);
        game.Run(1);
        Assert.Equal(["hit shot", "left shot"], felt);
    }
}
