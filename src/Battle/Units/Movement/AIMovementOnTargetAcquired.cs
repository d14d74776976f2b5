namespace Kestrova;

/// <summary>What a unit does when it sees a target.</summary>
public enum AIMovementOnTargetAcquired
{
    /// <summary>The unit goes on its way. At a path's node: the node leaves it to the unit's own setting.</summary>
    Ignore,

    /// <summary>The unit halts.</summary>
    ForceStop,

    /// <summary>The unit goes on its way. At a path's node: only soldiers in a fight halt.</summary>
    ForceMove,

    /// <summary>The unit goes after the target.</summary>
    Follow,
}
