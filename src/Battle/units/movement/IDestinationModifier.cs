namespace Kestrova;

/// New orders for a unit: where it is to go, and how.
public interface IDestinationModifier
{
    TraverseMode TraversalMode { get; }
    List<SceneObject> PotentialDestinations { get; }
}
