namespace Kestrova.World;

/// <summary>A light in a soldier's hand. At night it gives away who searches there.</summary>
public sealed class Torch : Effect
{
    /// <summary>One soldier in this many carries a torch.</summary>
    const int SoldiersPerTorch = 3;

    /// <summary>Metres that its light reaches.</summary>
    const float LightDistance = 5.5f;

    static readonly Vector3 yellow = new(1, 0.82f, 0.52f);

    protected override void OnEnabled()
    {
        var hasTorch = Headlights.IsNight && Game.Current.Random.Next(SoldiersPerTorch) == 0;
        StartsManually = !hasTorch;
        base.OnEnabled();
    }

    [Message] void OnUnitDeath() => Clear();

    public override void Draw(Particles particles, float age)
    {
        var ahead = Owner.Forward;
        var ground = Game.Current.Drawing.Ground;
        particles.Glow(DrawnPosition + ahead * 0.5f + Vector3.UnitY * 1.3f, 0.8f, yellow, 1);
        for (var share = 0.5f; share <= 1; share += 0.5f)   // two patches of light on the ground, the farther one wider
            particles.Glow(ground?.PointAt(DrawnPosition.X + ahead.X * LightDistance * share, DrawnPosition.Z + ahead.Z * LightDistance * share, 0.2f) ?? DrawnPosition,
                3.6f * share, yellow, 0.45f, heat: 0);
    }
}
