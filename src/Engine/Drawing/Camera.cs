namespace Engine;

/// <summary>Looks along its object's +Z, with +X on the left. Several cameras draw in their order, each into its part of the window.</summary>
public sealed class Camera : Component
{
    /// <summary>Degrees from bottom to top.</summary>
    public float FieldOfView = 60;
    public int Order;

    /// <summary>Left, top, width and height as shares of the window.</summary>
    public Vector4 Viewport = new(0, 0, 1, 1);
    public bool Thermal;
    public PictureEffects Effects = PictureEffects.ScanLines;

    /// <summary>Disturbance of the picture after a hit: 0 to 1; above 0.5 nothing is recognisable.</summary>
    public float Disturbance;

    public Matrix4x4 PreviousTransform { get; internal set; }
    public Matrix4x4 Transform { get; internal set; }
    public float PreviousFieldOfView { get; internal set; }

    /// <summary>The field of view at the end of the last frame.</summary>
    float storedFieldOfView;

    protected internal override void OnEnabled() => Owner.game.Drawing.Add(this);
    protected internal override void OnDisabled() => Owner.game.Drawing.Remove(this);

    internal void StoreTransform(long frame)
    {
        var worldMatrix = Owner.WorldMatrix;
        var hasJumped = frame == Owner.warpFrame || Transform == default;
        PreviousTransform = hasJumped ? worldMatrix : Transform;
        PreviousFieldOfView = hasJumped ? FieldOfView : storedFieldOfView;
        Transform = worldMatrix;
        storedFieldOfView = FieldOfView;
    }

    /// <summary>Half of the picture's height at a distance of one metre.</summary>
    float HalfHeight => MathF.Tan(FieldOfView * MathF.PI / 360);

    /// <summary>Where a point of the world stands in the window, in pixels from the top left; Z is its distance, negative behind.</summary>
    public Vector3 ToScreen(Vector3 world)
    {
        var local = Owner.ToLocal(world);
        var width = Screen.Width * Viewport.Z;
        var height = Screen.Height * Viewport.W;
        var depth = MathF.Max(MathF.Abs(local.Z), 1e-4f) * HalfHeight;
        return new(
            Screen.Width * Viewport.X + width / 2 - local.X / depth * height / 2,
            Screen.Height * Viewport.Y + height / 2 - local.Y / depth * height / 2,
            local.Z);
    }

    /// <summary>The ray through a point of the window.</summary>
    public (Vector3 From, Vector3 Direction) ToRay(Vector2 screen)
    {
        var width = Screen.Width * Viewport.Z;
        var height = Screen.Height * Viewport.W;
        var x = (screen.X - Screen.Width * Viewport.X - width / 2) / (height / 2) * HalfHeight;
        var y = (screen.Y - Screen.Height * Viewport.Y - height / 2) / (height / 2) * HalfHeight;
        return (Position, Vector3.Normalize(Vector3.Transform(new Vector3(-x, -y, 1), Rotation)));
    }
}
