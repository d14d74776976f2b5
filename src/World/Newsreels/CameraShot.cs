namespace Kestrova.World;

/// <summary>
/// Where a newsreel's camera looks at a time, in seconds, and from which height, distance and direction. Distance is measured over the
/// ground.
/// </summary>
readonly record struct CameraShot(float Time, Vector3 Aim, float Height, float Distance, float Azimuth, float FieldOfView)
{
    public CameraShot(float time, float x, float z, float height, float distance, float azimuth, float fieldOfView)
        : this(time, Game.Current.Drawing.Ground is { } ground ? new(x, ground.SurfaceAt(x, z), z) : default, height, distance, azimuth, fieldOfView) { }

    public Vector3 Eye
    {
        get
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Azimuth));
            return Aim + new Vector3(sin * Distance, Height, cos * Distance);
        }
    }

    public CameraShot Towards(CameraShot other, float share)
    {
        float Lerp(float current, float next) => float.Lerp(current, next, share);
        return new(Lerp(Time, other.Time), Vector3.Lerp(Aim, other.Aim, share), Lerp(Height, other.Height),
            Lerp(Distance, other.Distance), Lerp(Azimuth, other.Azimuth), Lerp(FieldOfView, other.FieldOfView));
    }
}
