namespace Engine;

/// <summary>Something that a query found.</summary>
public readonly record struct Hit(Collider Collider, float Distance, Vector3 Point, Vector3 Normal)
{
    /// <summary>The object hit: the one with the body, when the collider belongs to one.</summary>
    public SceneObject Object => Collider.BodyObject;

    /// <summary>Nearer, or at the same distance older.</summary>
    internal bool IsBefore(in Hit other) =>
        Distance < other.Distance || (Distance == other.Distance && Collider.RegistrationNumber < other.Collider.RegistrationNumber);
}
