namespace Kestrova;

/// Marks an area on the ground, and shows whether somebody is in it.
public sealed class EnemyAlertUIScript : Component
{
    public float detectionRadius = 25;
}
