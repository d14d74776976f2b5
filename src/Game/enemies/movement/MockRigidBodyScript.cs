namespace Kestrova;

/// Measures how fast a unit moves, for those who aim at it.
public sealed class MockRigidBodyScript : Component
{
    public Vector3 m_Velocity;
    public float m_VelocityMag;

    public Vector3 GetHeading() => m_VelocityMag > 0 ? m_Velocity / m_VelocityMag : default;
}
