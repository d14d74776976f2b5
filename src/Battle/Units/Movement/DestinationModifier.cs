namespace Kestrova;

/// <summary>Where units are to go, and how.</summary>
public sealed class DestinationModifier : IDestinationModifier
{
    public TraverseMode traversalMode;

    /// <summary>The unit's waypoints, in their order. It chooses among them only with <see cref="TraverseMode.RANDOM"/>.</summary>
    public List<SceneObject> potentialDestinations = [];

    public TraverseMode TraversalMode => traversalMode;
    public List<SceneObject> PotentialDestinations => potentialDestinations;
}
