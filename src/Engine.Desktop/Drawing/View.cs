namespace Engine.Desktop;

/// What one camera sees at one moment between two game frames.
readonly struct View
{
    /// Matrices here have depths from 0 to 1, the graphics card wants them from -1 to 1.
    static readonly Matrix4x4 cardDepth = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    public readonly Vector3 Eye, Forward, Right, Up;

    /// Half the picture's extent at a distance of 1.
    public readonly float HalfWidth, HalfHeight;
    public readonly Matrix4x4 ToPicture;

    public View(Camera camera, float share, float shape, float near, float far)
    {
        var place = Matrix4x4.Lerp(camera.Before, camera.Now, share);
        var fieldOfView = float.Lerp(camera.FieldOfViewBefore, camera.FieldOfView, share) * MathF.PI / 180;
        Eye = place.Translation;
        Forward = Vector3.Normalize(new(place.M31, place.M32, place.M33));
        var view = Matrix4x4.CreateLookTo(Eye, Forward, new(place.M21, place.M22, place.M23));
        (Right, Up) = (new(view.M11, view.M21, view.M31), new(view.M12, view.M22, view.M32));
        HalfHeight = MathF.Tan(fieldOfView / 2);
        HalfWidth = HalfHeight * shape;
        ToPicture = view * Matrix4x4.CreatePerspectiveFieldOfView(fieldOfView, shape, near, far) * cardDepth;
    }

    public bool Sees(Vector3 place, float radius)
    {
        var to = place - Eye;
        var depth = Vector3.Dot(to, Forward);
        var more = radius * 1.3f;
        return depth > -radius && MathF.Abs(Vector3.Dot(to, Right)) < depth * HalfWidth + more
            && MathF.Abs(Vector3.Dot(to, Up)) < depth * HalfHeight + more;
    }
}
