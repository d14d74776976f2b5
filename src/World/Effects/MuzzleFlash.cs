namespace Kestrova.World;

/// One shot out of a barrel along its object's +Z. Size 1 is a rifle, 2.5 a tank. Play it again for every shot.
public sealed class MuzzleFlash : Effect
{
    const float FlashLasts = .07f, SmokeLasts = .7f;

    static readonly Vector3 outside = new(1, .72f, .32f), inside = new(1, 1, .85f);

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
            to.Puff(ref chance, Place + along * Size * (.5f + i * .45f + age) + to.Wind * age, Size * (.3f + i * .12f + age),
                new(.62f, .6f, .56f), .3f * (1 - age / SmokeLasts));
    }

    void Flash(Particles to, Vector3 along)
    {
        to.Beam(Place - along * .1f * Size, Place + along * 1.5f * Size, .3f * Size, outside, 1);
        to.Beam(Place, Place + along * .8f * Size, .2f * Size, inside, 1);
        var aside = Vector3.Normalize(Vector3.Cross(along, new(.2f, 1, .1f)));
        foreach (var side in Shapes.Sides.Both)
            to.Beam(Place + along * .2f * Size, Place + (along * .55f + aside * side * .5f) * Size, .12f * Size, outside, .9f);
        to.Glow(Place + along * .4f * Size, 1.5f * Size, new(1, .62f, .28f), .75f);
        to.Light(Place + along * Size, .5f * Size, new(1, .6f, .25f));
    }
}
