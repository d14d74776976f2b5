namespace Engine;

/// <summary>
/// What a component hears in OnCollisionEnter, OnCollisionExit, OnTriggerEnter and OnTriggerExit.
/// The normal points away from the other.
/// </summary>
public readonly record struct Contact(Collider Collider, Vector3 Point, Vector3 Normal)
{
    /// <summary>The other object: the one with the body, when its collider belongs to one.</summary>
    public SceneObject Other => Collider.BodyObject;
}
