namespace Engine;

/// <summary>Hears the world through the lens of the last camera: what the picture brings near is near to the ear, too.</summary>
readonly struct Ear
{
    const float SpeedOfSound = 343;
    const float LongestLag = 3;
    const float Width = 0.6f;

    /// <summary>A sound's version from afar is heard beyond this multiple of its 'Near'.</summary>
    const float Afar = 3;

    /// <summary>Half of the picture's height at a distance of one metre, for an eye without a lens.</summary>
    static readonly float bare = MathF.Tan(MathF.PI / 6);

    readonly Vector3 place;
    readonly Quaternion turnBack;
    readonly float half;
    readonly float aspect;

    Ear(Camera camera)
    {
        place = camera.Position;
        turnBack = Quaternion.Conjugate(camera.Rotation);
        half = MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        aspect = Screen.Width / (float)Screen.Height;
    }

    public static Ear Of(Game game) => game.Drawing.Cameras is [.., var camera] ? new(camera) : default;

    Vector3 Look(Vector3 at) => Vector3.Transform(at - place, turnBack);

    float Distance(Vector3 seen) => (seen with { Z = seen.Z * half / bare }).Length();

    /// <summary>How loud a source is on the left and on the right.</summary>
    public Vector2 Hear(SoundSource source)
    {
        if (source.Muted)
            return default;

        if (source.IsFlat || half == 0)
            return new(source.Volume);

        var seen = Look(source.Position);
        var distance = MathF.Max(source.Near, Distance(seen));
        if (!(distance < source.Far))   // nor what is nowhere
            return default;

        var least = source.Near / source.Far;
        var gain = source.Volume * (source.Near / distance - least) / (1 - least);
        var side = Width * Math.Clamp(-seen.X / MathF.Max(MathF.Abs(seen.Z) * half * aspect, 1e-3f), -1, 1);
        var angle = (side + 1) * MathF.PI / 4;
        return gain * MathF.Sqrt(2) * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
    }

    public bool IsAfar(SoundSource source) =>
        !source.IsFlat && half > 0 && Distance(Look(source.Position)) > source.Near * Afar;

    /// <summary>Seconds until a sound arrives.</summary>
    public float Lag(SoundSource source) => source.IsFlat || source.Lag == 0 || half == 0
        ? 0
        : MathF.Min(LongestLag, source.Lag * Vector3.Distance(source.Position, place) / SpeedOfSound);
}
