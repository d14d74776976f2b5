namespace Kestrova.World;

/// <summary>A beam that wanders from one enemy to the next.</summary>
public sealed class Searchlight : Effect
{
    /// <summary>Seconds for which it follows one unit.</summary>
    const float FollowDuration = 2.2f;

    /// <summary>How fast the light closes in on its target: at 1, it goes about two thirds of the way in a second.</summary>
    const float FollowSpeed = 1.8f;

    /// <summary>Metres within which it finds enemies.</summary>
    const float MaxDistance = 62;

    /// <summary>Metres from the middle to the edge of its circle on the ground.</summary>
    const float CircleRadius = 12;

    static readonly Vector3 white = new(0.86f, 0.93f, 1);

    Vector3 aim;
    SceneObject? target { get => field.NullIfDestroyed(); set; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        aim = Position with { Y = 0 };
        Every(FollowDuration, ChooseTarget, 0);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        CancelCalls();
    }

    void ChooseTarget()
    {
        var nearbyEnemies = Scene.FindAllByTag("Soldier").FindAll(unit => MissionManagerScript.IsEnemy(unit) && unit.ActiveInScene
            && Vector3.Distance(unit.Position, Position) < MaxDistance);
        target = nearbyEnemies.Count > 0 ? nearbyEnemies[Game.Current.Random.Next(nearbyEnemies.Count)] : null;
    }

    protected override void OnFrame()
    {
        if (target is { } enemy)
            aim += (enemy.Position - aim) * MathF.Min(1, FollowSpeed * Time.Delta);
    }

    public override void Draw(Particles particles, float age) => DrawBeam(particles, DrawnPosition, aim, CircleRadius);

    /// <summary>A beam, and its circle on the ground.</summary>
    public static void DrawBeam(Particles particles, Vector3 from, Vector3 aim, float circleRadius)
    {
        particles.Glow(from, 1.6f, white, 1);
        foreach (var width in new[] { 0.8f, 2.6f, 5.5f })
            particles.Beam(from, aim, width, white, 0.14f);

        foreach (var radius in new[] { circleRadius, circleRadius * 0.6f })
            particles.Glow(aim + Vector3.UnitY * 0.3f, radius, white, 0.2f, heat: 0);

        particles.Light(aim + Vector3.UnitY * 8, 6.5f, white);
    }
}
