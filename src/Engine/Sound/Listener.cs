namespace Engine;

/// <summary>Where the player hears from: the last camera. Zooming in makes sounds louder, too.</summary>
readonly struct Listener
{
    const float SpeedOfSound = 343;

    /// <summary>Seconds by which a sound comes late at most.</summary>
    const float MaxDelay = 3;

    /// <summary>How far sounds at the picture's edge are to the side: 0 is the middle, 1 is one ear alone.</summary>
    const float StereoWidth = 0.6f;

    /// <summary>A sound's version from afar is heard beyond this multiple of its near distance.</summary>
    const float FarVersionFactor = 3;

    /// <summary>Half of the picture's height at a distance of one metre, without zoom.</summary>
    static readonly float unzoomedHalfHeight = MathF.Tan(MathF.PI / 6);

    readonly Vector3 position;
    readonly Quaternion inverseRotation;
    readonly float halfHeight;   // of the picture, at a distance of one metre
    readonly float aspect;

    Listener(Camera camera)
    {
        position = camera.Position;
        inverseRotation = Quaternion.Conjugate(camera.Rotation);
        halfHeight = MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        aspect = Screen.Width / (float)Screen.Height;
    }

    public static Listener FromGame(Game game) => game.Drawing.Cameras is [.., var camera] ? new(camera) : default;

    bool HasCamera => halfHeight > 0;

    Vector3 ToLocal(Vector3 point) => Vector3.Transform(point - position, inverseRotation);

    float Distance(Vector3 seen) => (seen with { Z = seen.Z * halfHeight / unzoomedHalfHeight }).Length();

    /// <summary>How loud a source is on the left and on the right.</summary>
    public Vector2 GetVolume(SoundSource source)
    {
        if (source.IsMuted)
            return default;

        if (source.Is2D || !HasCamera)
            return new(source.Volume);

        var seen = ToLocal(source.Position);
        var distance = MathF.Max(source.MinDistance, Distance(seen));
        if (!(distance < source.MaxDistance))   // also when the distance is NaN
            return default;

        var min = source.MinDistance / source.MaxDistance;
        var gain = source.Volume * (source.MinDistance / distance - min) / (1 - min);
        var side = StereoWidth * Math.Clamp(-seen.X / MathF.Max(MathF.Abs(seen.Z) * halfHeight * aspect, 1e-3f), -1, 1);
        var angle = (side + 1) * MathF.PI / 4;
        return gain * MathF.Sqrt(2) * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
    }

    public bool IsAfar(SoundSource source) =>
        !source.Is2D && HasCamera && Distance(ToLocal(source.Position)) > source.MinDistance * FarVersionFactor;

    /// <summary>Seconds until a sound arrives.</summary>
    public float GetDelay(SoundSource source) => source.Is2D || source.DelayShare == 0 || !HasCamera
        ? 0
        : MathF.Min(MaxDelay, source.DelayShare * Vector3.Distance(source.Position, position) / SpeedOfSound);
}
