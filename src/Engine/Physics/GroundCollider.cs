namespace Engine;

/// <summary>Makes the scene's ground solid. It lies at the origin, wherever its object is.</summary>
public sealed class GroundCollider : SurfaceCollider
{
    /// <summary>By default the ground that is drawn.</summary>
    public Ground? Ground;

    public override Bounds Bounds => shape?.Bounds ?? default;

    /// <summary>Call it when the heights have changed.</summary>
    public void Refresh() => Owner.game.Physics.Refit(this);

    internal override SurfaceShape? MakeShape() =>
        (Ground ?? Owner.game.Drawing.Ground) is { } ground ? new GroundShape(this, ground) : null;
}
