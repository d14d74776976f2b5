namespace Kestrova;

/// <summary>Nothing in the game uses this. Lets two things pass through each other.</summary>
public sealed class IgnoreCollision : Component
{
    public Collider? m_colliderDynamic { get => field.NullIfDestroyed(); set; }
    public Collider? m_colliderKynematic { get => field.NullIfDestroyed(); set; }

    protected override void OnCreated()
    {
        if (m_colliderDynamic is { } dynamicCollider && m_colliderKynematic is { } other)
            dynamicCollider.Ignore(other);
    }
}
