namespace Engine;

public sealed partial class SceneObject
{
    internal Vector3 localPosition;
    internal Vector3 localScale = Vector3.One;
    internal Quaternion localRotation = Quaternion.Identity;
    internal long warpFrame = -1;
    internal bool isFollowedByPhysics;
    internal bool hasMoved;   // the physics world hasn't followed yet
    internal bool isDrawn;   // it or something below is in the picture
    internal bool isMarkedMoved;   // the picture shows it where it was
    internal long transformStoredFrame = -1;

    /// <summary>Place in the world.</summary>
    public Vector3 Position
    {
        get => parentObject is null ? localPosition : parentObject.ToWorld(localPosition);
        set => LocalPosition = parentObject is null ? value : parentObject.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get => parentObject is null ? localRotation : parentObject.Rotation * localRotation;
        set => LocalRotation = parentObject is null ? value : Quaternion.Conjugate(parentObject.Rotation) * value;
    }

    public Vector3 Scale => parentObject is null ? localScale : parentObject.Scale * localScale;

    /// <summary>Place relative to the parent.</summary>
    public Vector3 LocalPosition { get => localPosition; set => Set(ref localPosition, value); }
    public Quaternion LocalRotation { get => localRotation; set => Set(ref localRotation, value); }
    public Vector3 LocalScale { get => localScale; set => Set(ref localScale, value); }

    /// <summary>Models look along +Z.</summary>
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Left => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 ToWorld(Vector3 local)
    {
        for (var o = this; o != null; o = o.parentObject)
            local = o.localPosition + (o.localRotation.IsIdentity ? local * o.localScale : Vector3.Transform(local * o.localScale, o.localRotation));

        return local;
    }

    public Vector3 ToLocal(Vector3 world) =>
        Vector3.Transform(world - Position, Quaternion.Conjugate(Rotation)) / Scale;

    public Matrix4x4 WorldMatrix
    {
        get
        {
            var turn = Matrix4x4.CreateFromQuaternion(Rotation);
            var size = Scale;
            return Matrix4x4.Create(turn.X * size.X, turn.Y * size.Y, turn.Z * size.Z, new Vector4(Position, 1));
        }
    }

    /// <summary>Puts it elsewhere at once: the picture doesn't show the way between.</summary>
    public void WarpTo(Vector3 worldPosition)
    {
        Position = worldPosition;
        warpFrame = game.FrameCount;
        game.Drawing.MarkMoved(this);
    }

    /// <summary>Moves the object to where its body went.</summary>
    internal void SyncFromBody(Vector3 worldPosition, Quaternion worldRotation)
    {
        localPosition = parentObject is null ? worldPosition : parentObject.ToLocal(worldPosition);
        localRotation = parentObject is null ? worldRotation : Quaternion.Conjugate(parentObject.Rotation) * worldRotation;
        game.Drawing.MarkMoved(this);
        foreach (var child in childList)
            if (child.isFollowedByPhysics)
                game.Physics.MarkMoved(child);
    }

    void Set<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;

        field = value;
        game.Drawing.MarkMoved(this);
        if (isFollowedByPhysics)
            game.Physics.MarkMoved(this);
    }

    public void LookAt(Vector3 point) => Rotation = Turn.Towards(point - Position, Rotation);
}
