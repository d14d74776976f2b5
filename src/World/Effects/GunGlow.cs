namespace Kestrova.World;

/// The player's own muzzle is out of sight, but it lights up the lower edge of the picture.
public sealed class GunGlow : Effect
{
    const float Lasts = .07f;

    public float Size = .3f;

    public override void Draw(Particles to, float age)
    {
        if (age > Lasts)
            return;
        var left = 1 - age / Lasts;
        to.Glow(Place, Size * 2.6f, new(1, .55f, .2f), .3f * left);
        to.Glow(Place, Size, new(1, .85f, .6f), .4f * left);
    }
}
