namespace Kestrova.World;

static class GalleryCamera
{
    /// <summary>Creates a camera that looks at a point from this height, distance and direction. Visitors can steer it.</summary>
    public static Camera Create(Vector3 target, float height, float distance, float azimuth, float fieldOfView)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(azimuth));
        var eye = new SceneObject("Camera") { Position = target + new Vector3(sin * distance, height, cos * distance) };
        eye.LookAt(target);
        var camera = eye.Add<Camera>(c => c.FieldOfView = fieldOfView);
        eye.Add<Viewer>();
        return camera;
    }
}
