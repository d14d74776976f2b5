namespace Kestrova;

/// <summary>Where units are to go, and how.</summary>
public sealed class DestinationModifier : IDestinationModifier
{
    public TraverseMode traversalMode;
    public List<SceneObject> potentialDestinations = [];

    public TraverseMode TraversalMode => traversalMode;
    public List<SceneObject> PotentialDestinations => potentialDestinations;
}
