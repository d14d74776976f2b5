namespace Engine;

/// Something that a query found.
public readonly record struct Hit(Collider Collider, float Distance, Vector3 Point, Vector3 Normal)
{
    /// The object hit: the one with the body, when the collider belongs to one.
    public SceneObject Object => Collider.Whole;

    /// Nearer, or at the same distance older.
    internal bool IsBefore(in Hit other) =>
        Distance < other.Distance || Distance == other.Distance && Collider.Age < other.Collider.Age;
}
