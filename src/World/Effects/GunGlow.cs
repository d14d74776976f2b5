namespace Kestrova.World;

/// <summary>The player's own muzzle is out of sight, but it lights up the lower edge of the picture.</summary>
public sealed class GunGlow : Effect
{
    const float Duration = 0.07f;

    public float Size = 0.3f;

    public override void Draw(Particles particles, float age)
    {
        if (age > Duration)
            return;

        var remaining = 1 - age / Duration;
        particles.Glow(DrawnPosition, Size * 2.6f, new(1, 0.55f, 0.2f), 0.3f * remaining);
        particles.Glow(DrawnPosition, Size, new(1, 0.85f, 0.6f), 0.4f * remaining);
    }
}
