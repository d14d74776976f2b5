namespace Engine;

/// Makes the scene's ground solid. It lies at the origin, wherever its object is.
public sealed class GroundCollider : SurfaceCollider
{
    /// The ground that is drawn unless set.
    public Ground? Ground;

    public override Bounds Bounds => shape?.Bounds ?? default;

    /// Call it when the heights have changed.
    public void Refresh() => owner.game.Physics.Refit(this);

    internal override SurfaceShape? Make() =>
        (Ground ?? owner.game.Drawing.Ground) is { } ground ? new GroundShape(this, ground) : null;
}
