namespace Kestrova.World;

/// Two lamps at the front of a vehicle and their light on the road, and two at its back. They are on at night, or when somebody turns them on.
public sealed class Headlights : Effect
{
    /// Brightness of the sun below which it is night.
    const float Dark = 1;

    /// Seconds from one flash of the indicator to the next.
    const float Blink = .8f;

    static readonly Vector3 white = new(1, .9f, .7f), red = new(1, .1f, .05f), amber = new(1, .55f, .08f);

    public static bool IsNight => Game.Current.Drawing.Atmosphere.Sun.X < Dark;

    /// Size of the vehicle; the lamps sit at its front corners.
    public Vector3 Size;

    bool blinks;

    protected override void OnEnabled()
    {
        (Waits, blinks) = (!IsNight, false);
        base.OnEnabled();
    }

    [Message] public void TurnLightsOn() => Play();

    /// The indicator keeps flashing; a mission's trigger starts it.
    [Message] void Indicate() => blinks = true;

    [Message] void OnUnitDeath() => Clear();

    public override void Draw(Particles to, float age)
    {
        var (ahead, front) = (Owner.Forward, Place + Owner.Forward * (Size.Z / 2) + Vector3.UnitY * (Size.Y * .35f));
        foreach (var side in Shapes.Sides.Both)
        {
            to.Glow(front + Owner.Right * (side * Size.X * .38f), .9f, white, .9f);
            to.Glow(front - ahead * Size.Z + Owner.Right * (side * Size.X * .4f), .8f, red, .9f);
        }
        if (blinks && age % Blink < Blink / 2)
            to.Glow(front - ahead * Size.Z + Owner.Right * (Size.X * .5f), 1.8f, amber, 1);
        for (var i = 0; i < 3; i++)   // wider and fainter the farther it falls
            to.Glow((Place + ahead * (Size.Z / 2 + 3 + i * 4.5f)) with { Y = Place.Y + .3f }, 3.4f + i * 1.6f, white, .34f - i * .09f, heat: .2f);
        to.Light(front + ahead * 5, 3, white);
    }
}
