namespace Kestrova;

/// <summary>New orders for a unit: where it is to go, and how.</summary>
public interface IDestinationModifier
{
    TraverseMode TraversalMode { get; }

    /// <summary>The unit's waypoints, in their order. It chooses among them only with <see cref="TraverseMode.RANDOM"/>.</summary>
    List<SceneObject> PotentialDestinations { get; }
}
