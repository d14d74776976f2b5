namespace Kestrova;

/// <summary>What a unit does when it sees a target.</summary>
public enum AIMovementOnTargetAcquired { Ignore, ForceStop, ForceMove, Follow }
