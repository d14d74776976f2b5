namespace Kestrova.World;

/// <summary>Two lamps at the front of a vehicle and their light on the road, and two at its back. They are on at night, or when somebody turns them on.</summary>
public sealed class Headlights : Effect
{
    /// <summary>Brightness of the sun below which it is night.</summary>
    const float NightBrightness = 1;

    /// <summary>Seconds from one flash of the indicator to the next.</summary>
    const float BlinkInterval = 0.8f;

    static readonly Vector3 white = new(1, 0.9f, 0.7f);
    static readonly Vector3 red = new(1, 0.1f, 0.05f);
    static readonly Vector3 amber = new(1, 0.55f, 0.08f);

    public static bool IsNight => Game.Current.Drawing.Atmosphere.SunColour.X < NightBrightness;

    /// <summary>Size of the vehicle; the lamps sit at its front corners.</summary>
    public Vector3 Size;

    bool blinks;

    protected override void OnEnabled()
    {
        StartsManually = !IsNight;
        blinks = false;
        base.OnEnabled();
    }

    [Message] public void TurnLightsOn() => Play();

    /// <summary>The indicator keeps flashing; a mission's trigger starts it.</summary>
    [Message] void Indicate() => blinks = true;

    [Message] void OnUnitDeath() => Clear();

    public override void Draw(Particles particles, float age)
    {
        var ahead = Owner.Forward;
        var front = DrawnPosition + ahead * (Size.Z / 2) + Vector3.UnitY * (Size.Y * 0.35f);
        var rear = front - ahead * Size.Z;
        foreach (var side in Shapes.Sides.Both)
        {
            particles.Glow(front + Owner.Left * (side * Size.X * 0.38f), 0.9f, white, 0.9f);
            particles.Glow(rear + Owner.Left * (side * Size.X * 0.4f), 0.8f, red, 0.9f);
        }

        if (blinks && age % BlinkInterval < BlinkInterval / 2)
            particles.Glow(rear + Owner.Left * (Size.X * 0.5f), 1.8f, amber, 1);

        for (var i = 0; i < 3; i++)   // wider and fainter the farther it falls
            particles.Glow((DrawnPosition + ahead * (Size.Z / 2 + 3 + i * 4.5f)) with { Y = DrawnPosition.Y + 0.3f }, 3.4f + i * 1.6f, white, 0.34f - i * 0.09f, heat: 0.2f);

        particles.Light(front + ahead * 5, 3, white);
    }
}
