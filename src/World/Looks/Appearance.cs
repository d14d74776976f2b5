namespace Kestrova.World;

/// A named place on a unit that others turn, fire from or hang things on; it may have a mesh of its own.
public sealed record Part(string Name, Vector3 At, Mesh? Mesh = null)
{
    public Part[] Parts { get; init; } = [];

    /// Degrees that it points upwards.
    public float Rise { get; init; }

    /// Degrees a second about the upright axis, for rotors and dishes.
    public float Spin { get; init; }

    /// What an animator on the part can play.
    public Clip[] Clips { get; init; } = [];
}

/// How something appears: a mesh, and the parts of it that move on their own.
public sealed record Appearance(string Name, Mesh Mesh)
{
    public Part[] Parts { get; init; } = [];

    /// For people: what they do when nobody tells them.
    public string Clip { get; init; } = Clips.Idle;
    public float Size { get; init; } = 1;

    /// 1.35 with a running engine.
    public float Heat { get; init; } = 1;

    /// Still things share a shadow layer that is rarely redrawn.
    public bool Moves { get; init; } = true;
}
