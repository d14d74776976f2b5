namespace Engine;

/// <summary>Shows a mesh at its object's place.</summary>
public sealed class Model : Component, IInterpolated
{
    internal int drawIndex = -1;

    public Mesh? Mesh;

    /// <summary>Index of the pose in the pose sheet, for meshes with bones.</summary>
    public int PoseIndex;

    /// <summary>Multiplies the brightness of its colours.</summary>
    public float Tint = 1;

    /// <summary>0 to 1, which is black all over.</summary>
    public float Burnt;

    /// <summary>In the thermal view: multiplies the heat of its parts. If it is negative, all parts are as hot as its absolute value.</summary>
    public float Heat = 1;

    public float Size
    {
        get;
        set
        {
            field = value;
            MarkMoved();
        }
    } = 1;

    public Vector3 Offset
    {
        get;
        set
        {
            field = value;
            MarkMoved();
        }
    }

    /// <summary>How far the pattern of its surface has moved, as on the tracks of a tank; 1 is a whole pattern.</summary>
    public Vector2 PatternOffset;

    /// <summary>Whether the model may move. Those that never do share a shadow layer, which is rarely redrawn.</summary>
    public bool Moves;

    /// <summary>People who lie still throw none: the layer would be redrawn whenever somebody falls.</summary>
    public bool CastsShadow => Moves || Mesh is { HasBones: false };

    /// <summary>Where it stood at the end of the last frame and of the one before; the picture lies between.</summary>
    public Matrix4x4 PreviousTransform { get; internal set; }
    public Matrix4x4 Transform { get; internal set; }

    protected internal override void OnEnabled() => Owner.game.Drawing.Add(this);
    protected internal override void OnDisabled() => Owner.game.Drawing.Remove(this);

    /// <summary>From its mesh to the world.</summary>
    public Matrix4x4 MeshToWorld => Size == 1 && Offset == default
        ? Owner.WorldMatrix
        : Matrix4x4.CreateScale(Size) * Matrix4x4.CreateTranslation(Offset) * Owner.WorldMatrix;

    void MarkMoved() => Owner?.game.Drawing.MarkMoved(Owner);

    void IInterpolated.StoreTransform(long frame)
    {
        var matrix = MeshToWorld;
        PreviousTransform = frame == Owner.warpFrame || Transform == default ? matrix : Transform;
        Transform = matrix;
    }
}
