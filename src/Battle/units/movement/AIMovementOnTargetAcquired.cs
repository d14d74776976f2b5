namespace Kestrova;

/// What a unit does when it sees a target.
public enum AIMovementOnTargetAcquired { Ignore, ForceStop, ForceMove, Follow }
