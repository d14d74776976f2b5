namespace Kestrova.World;

/// <summary>One shot out of a barrel along its object's +Z. Size 1 is a rifle, 2.5 a tank. Play it again for every shot.</summary>
public sealed class MuzzleFlash : Effect
{
    const float FlashLasts = 0.07f;
    const float SmokeLasts = 0.7f;

    static readonly Vector3 outside = new(1, 0.72f, 0.32f);
    static readonly Vector3 inside = new(1, 1, 0.85f);

    public float Size = 1;

    public override void Draw(Particles to, float age)
    {
        if (age > SmokeLasts)
            return;

        var chance = new EffectRandom(Seed);
        var along = Owner.Forward;
        if (age < FlashLasts)
            Flash(to, along);

        for (var i = 0; i < 3; i++)
            to.Puff(ref chance, Place + along * Size * (0.5f + i * 0.45f + age) + to.Wind * age, Size * (0.3f + i * 0.12f + age),
                new(0.62f, 0.6f, 0.56f), 0.3f * (1 - age / SmokeLasts));
    }

    void Flash(Particles to, Vector3 along)
    {
        to.Beam(Place - along * 0.1f * Size, Place + along * 1.5f * Size, 0.3f * Size, outside, 1);
        to.Beam(Place, Place + along * 0.8f * Size, 0.2f * Size, inside, 1);
        var aside = Vector3.Normalize(Vector3.Cross(along, new(0.2f, 1, 0.1f)));
        foreach (var side in Shapes.Sides.Both)
            to.Beam(Place + along * 0.2f * Size, Place + (along * 0.55f + aside * side * 0.5f) * Size, 0.12f * Size, outside, 0.9f);

        to.Glow(Place + along * 0.4f * Size, 1.5f * Size, new(1, 0.62f, 0.28f), 0.75f);
        to.Light(Place + along * Size, 0.5f * Size, new(1, 0.6f, 0.25f));
    }
}
