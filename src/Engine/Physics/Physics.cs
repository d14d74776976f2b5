namespace Engine;

/// <summary>
/// Questions about what is where in the running game. They find triggers too, and see everything where it is now; what a
/// ray or sphere starts in, it doesn't hit.
/// </summary>
public static class Physics
{
    const float MaxDistance = 10_000;

    static PhysicsWorld World => Game.Current.Physics;

    public static Vector3 Gravity { get => World.Gravity; set => World.Gravity = value; }

    /// <summary>The nearest thing in a direction.</summary>
    public static bool Raycast(Vector3 from, Vector3 direction, out Hit hit, float length = MaxDistance, uint layers = Layers.All) =>
        World.Cast(from, direction, 0, length, layers, out hit);

    public static bool Raycast(Vector3 from, Vector3 direction, float length = MaxDistance, uint layers = Layers.All) =>
        World.Cast(from, direction, 0, length, layers, out _);

    /// <summary>Finds all colliders in a direction, nearest first.</summary>
    public static Hits RaycastAll(Vector3 from, Vector3 direction, float length = MaxDistance, uint layers = Layers.All) =>
        World.Cast(from, direction, 0, length, layers);

    /// <summary>The first thing that a ball meets on its way.</summary>
    public static bool SphereCast(Vector3 from, float radius, Vector3 direction, out Hit hit, float length = MaxDistance,
        uint layers = Layers.All) => World.Cast(from, direction, radius, length, layers, out hit);

    public static Hits SphereCastAll(Vector3 from, float radius, Vector3 direction, float length = MaxDistance,
        uint layers = Layers.All) => World.Cast(from, direction, radius, length, layers);

    /// <summary>Finds all colliders that reach into a ball.</summary>
    public static Hits Overlap(Vector3 centre, float radius, uint layers = Layers.All) =>
        World.Overlap(new(GeometryKind.Sphere, new(radius)), centre, Quaternion.Identity, layers);

    /// <summary>Finds all colliders that reach into a box.</summary>
    public static Hits Overlap(Vector3 centre, Vector3 size, Quaternion rotation, uint layers = Layers.All) =>
        World.Overlap(new(GeometryKind.Box, size / 2), centre, rotation, layers);
}
