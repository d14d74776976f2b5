namespace Kestrova;

/// <summary>Something heavy that rockets of the player bring down on those who are below.</summary>
public sealed class FallingHazard : Component
{
    /// <summary>One end of the line on which the object comes to lie, relative to where it hangs.</summary>
    public Vector3 From;

    /// <summary>The other end of that line.</summary>
    public Vector3 To;

    /// <summary>Metres to each side of that line.</summary>
    public float HalfWidth = 5;

    /// <summary>False once the object has fallen.</summary>
    public bool Hangs = true;

    public bool WouldBury(Vector3 position)
    {
        var from = Owner.ToWorld(From);
        var to = Owner.ToWorld(To);
        var along = Math.Clamp(Vector3.Dot(position - from, to - from) / (to - from).LengthSquared(), 0, 1);
        return Vector3.Distance((from + (to - from) * along) with { Y = 0 }, position with { Y = 0 }) < HalfWidth;
    }
}
