namespace Kestrova;

/// A marker that changes its colour when units come near the mission's points.
public sealed class MissionIndicatorScript : Component
{
    public float detectionRadius = 25;

    public void SetTargets(float nearestTargetDistance, int numTargets) { }
    public void SetTargetsDetected(float nearestTargetDistance, int numTargets) { }
}
