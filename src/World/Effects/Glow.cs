namespace Kestrova.World;

/// A lamp: its shine, and with Reach the light it throws on the ground below.
public sealed class Glow : Effect
{
    public float Size = 1.3f, Strength = .8f, Reach;
    public Vector3 Colour = new(1, .78f, .45f);

    public override void Draw(Particles to, float age)
    {
        if (!IsPlaying)
            return;
        to.Glow(Place, Size, Colour, Strength);
        if (Reach > 0)
            to.Glow(Place with { Y = Place.Y - 5.8f }, Reach, Colour * new Vector3(1, .75f, .55f), Strength * .52f, heat: .3f);
    }
}
