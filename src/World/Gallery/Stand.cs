namespace Kestrova.World;

static class Stand
{
    /// <summary>A camera with a long lens, as a drone has, that looks at a point from this height, distance and direction. Visitors can steer it.</summary>
    public static Camera Camera(Vector3 at, float height, float away, float azimuth, float fieldOfView)
    {
        var (sin, cos) = MathF.SinCos(azimuth * MathF.PI / 180);
        var eye = new SceneObject("Camera") { Position = at + new Vector3(sin * away, height, cos * away) };
        eye.LookAt(at);
        var camera = eye.Add<Camera>(c => c.FieldOfView = fieldOfView);
        eye.Add<Viewer>();
        return camera;
    }
}
