namespace Kestrova.World;

/// <summary>The player's own muzzle is out of sight, but it lights up the lower edge of the picture.</summary>
public sealed class GunGlow : Effect
{
    const float Lasts = 0.07f;

    public float Size = 0.3f;

    public override void Draw(Particles to, float age)
    {
        if (age > Lasts)
            return;

        var left = 1 - age / Lasts;
        to.Glow(Place, Size * 2.6f, new(1, 0.55f, 0.2f), 0.3f * left);
        to.Glow(Place, Size, new(1, 0.85f, 0.6f), 0.4f * left);
    }
}
