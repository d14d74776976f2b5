namespace Kestrova;

/// Where units are to go, and how.
public sealed class DestinationModifier
{
    public TraverseMode traversalMode;
    public List<SceneObject> potentialDestinations = [];
}
