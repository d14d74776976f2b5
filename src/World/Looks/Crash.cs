namespace Kestrova.World;

/// A helicopter that was hit in the air spins down, and bursts where it strikes the ground or the water.
public sealed class Crash : Component
{
    /// Metres a second squared, and degrees a second.
    const float Falls = 14, Spins = 260;

    /// Degrees to its side, on which it comes to rest.
    const float Leans = 22;

    /// Metres.
    const float Tears = 9;

    float height, speed, turned;

    protected override void OnEnabled()
    {
        (speed, turned, height) = (0, 0, Position.Y);
        Get<Collider>()?.On = false;   // or people would be caught between it and a wall
        Appear(true);
        Show(UnitMeshes.Rotor);
    }

    protected override void OnFrame()
    {
        if (Game.Current.Drawing.Ground is not { } ground || speed < 0)
            return;
        var foot = MathF.Max(ground.HeightAt(Position.X, Position.Z), ground.Water - 1.2f);
        speed += Falls * Time.Delta;
        turned += Spins * Time.Delta;
        height -= speed * Time.Delta;
        Owner.Rotation = Turn.Yaw(Spins * Time.Delta) * Owner.Rotation;
        Position = Position with { Y = MathF.Max(foot, height) };
        if (height > foot)
            return;
        speed = -1;
        Show(UnitMeshes.BrokenRotor);
        Owner.Rotation *= Turn.Euler(-5, 0, turned % 2 < 1 ? Leans : -Leans);
        var isWater = foot < ground.Water;
        var strike = new SceneObject("Strike") { Position = Position with { Y = MathF.Max(foot, ground.Water) } };
        if (isWater)
            strike.Add<Splash>(splash => (splash.Size, splash.Seed) = (5, (int)turned));
        else
            strike.Add<Explosion>(blast => (blast.Size, blast.Seed) = (2.4f, (int)turned));
        strike.Boom(2.4f);
        foreach (var other in Scene.GetAll<Crash>())   // the blast tears up a wreck that lay there
            if (other != this && other.speed < 0 && Vector3.Distance(other.Position, Position) < Tears)
                other.Appear(false);
    }

    void Appear(bool on) => Owner.GetAllBelow<Model>(inactiveToo: true).ForEach(model => model.On = on);

    void Show(Mesh rotor) => Owner.Find("Rotor")?.Get<Model>()?.Mesh = rotor;
}
