namespace Engine;

/// <summary>
/// Something solid, or with IsTrigger a volume that only notices who comes and goes. Without a Body on its object or
/// above it stands still, but may be moved by hand.
/// </summary>
public abstract class Collider : Component
{
    internal Body? attachedBody;
    internal NavigationRecord? navigationRecord;
    bool isTrigger;

    /// <summary>The collider's number in the order in which all have entered the physics world; 0 while it isn't there.</summary>
    internal int RegistrationNumber;

    public bool IsTrigger { get => isTrigger; set => Set(ref isTrigger, value); }

    /// <summary>Walkers go around it, whatever its layer.</summary>
    public bool IsWall;

    HashSet<Collider>? ignored;

    /// <summary>The two pass through each other from now on.</summary>
    public void Ignore(Collider other)
    {
        (ignored ??= []).Add(other);
        (other.ignored ??= []).Add(this);
    }

    internal bool Ignores(Collider other) => ignored?.Contains(other) == true;

    /// <summary>The body that it is a part of.</summary>
    public Body? Body => attachedBody.NullIfDestroyed();

    public abstract Bounds Bounds { get; }

    /// <summary>The collider may move into others. One that has always stood still can only be met by them.</summary>
    internal virtual bool CanMove => false;
    internal virtual bool IsAwake => false;

    /// <summary>The obstacle that walkers see; null for what isn't in their way.</summary>
    internal virtual Obstacle? Obstacle => null;

    /// <summary>Moves the collider to where its object has been put.</summary>
    internal virtual void SyncFromObject() { }

    internal SceneObject BodyObject => attachedBody is null ? Owner : attachedBody.Owner;

    private protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        if (RegistrationNumber > 0)
            Owner.game.Physics.Refit(this);
    }

    protected internal override void OnEnabled() => Owner.game.Physics.Add(this);
    protected internal override void OnDisabled() => Owner.game.Physics.Remove(this);
}
