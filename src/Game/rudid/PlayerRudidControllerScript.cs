namespace Kestrova;

/// Flies the player's drone.
public sealed class PlayerRudidControllerScript : Component
{
    /// How far from its anchor the drone may fly.
    public float m_CameraConstraintRadius = 500;

    /// What the player aims at.
    public Vector3 m_DesiredCameraTargetPos;
}
