namespace Kestrova;

/// <summary>What the player's camera shows. The picture counts as 16:9, so that it is the same without a window.</summary>
static class PlayerView
{
    const float AspectRatio = 16f / 9;

    /// <summary>Places within this many times the picture count as near: the view may move on quickly.</summary>
    const float NearScale = 1.35f;

    static readonly uint coverLayers = Layers.Mask("Building", "Ground");

    /// <summary>Whether a place is in the picture, or may be in the next moment.</summary>
    public static bool IsNear(Vector3 position) => CanvasHUDMain.PlayerCamera is { } camera && camera.Contains(position, NearScale);

    /// <summary>Whether a place is within the picture, or within one that is <paramref name="times"/> as large around the same middle.</summary>
    public static bool Contains(this Camera camera, Vector3 position, float times = 1)
    {
        var localPosition = camera.Owner.ToLocal(position);
        var height = MathF.Tan(camera.FieldOfView * MathF.PI / 360) * localPosition.Z * times;
        return localPosition.Z > 0 && MathF.Abs(localPosition.Y) < height && MathF.Abs(localPosition.X) < height * AspectRatio;
    }

    /// <summary>Whether a house or a hill stands between the camera and a place.</summary>
    public static bool IsViewBlocked(this Camera camera, Vector3 position) => IsHidden(position, camera.Position);

    public static bool IsHidden(Vector3 position, Vector3 from) => Physics.Raycast(position, from - position, Vector3.Distance(from, position), coverLayers);
}
