namespace Kestrova.World;

/// <summary>The point at which a newsreel's camera looks at a second, and the height, distance and direction from which it does.</summary>
readonly record struct CameraShot(float At, Vector3 Aim, float Height, float Away, float Azimuth, float FieldOfView)
{
    public CameraShot(float time, float x, float z, float height, float away, float azimuth, float fieldOfView)
        : this(time, Game.Current.Drawing.Ground is { } ground ? new(x, ground.SurfaceAt(x, z), z) : default, height, away, azimuth, fieldOfView) { }

    public Vector3 Eye
    {
        get
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Azimuth));
            return Aim + new Vector3(sin * Away, Height, cos * Away);
        }
    }

    public CameraShot Towards(CameraShot other, float share)
    {
        float Lerp(float current, float next) => float.Lerp(current, next, share);
        return new(Lerp(At, other.At), Vector3.Lerp(Aim, other.Aim, share), Lerp(Height, other.Height),
            Lerp(Away, other.Away), Lerp(Azimuth, other.Azimuth), Lerp(FieldOfView, other.FieldOfView));
    }
}
