namespace Engine;

/// A box in which the land belongs to another area than 0, which may be dearer to cross or closed to some agents.
public sealed class NavArea : Component
{
    public int Area = 1;
    public Vector3 Size = new(10);

    internal Obstacle Place => new(new(SolidKind.Box, Size * owner.Scale / 2), owner.Position, owner.Rotation);

    protected internal override void OnEnabled() => owner.game.Navigation.Add(this);
    protected internal override void OnDisabled() => owner.game.Navigation.Remove(this);
}
