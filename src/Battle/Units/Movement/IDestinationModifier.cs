namespace Kestrova;

/// <summary>New orders for a unit: where it is to go, and how.</summary>
public interface IDestinationModifier
{
    TraverseMode TraversalMode { get; }
    List<SceneObject> PotentialDestinations { get; }
}
