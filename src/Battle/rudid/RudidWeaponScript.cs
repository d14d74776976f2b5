namespace Kestrova;

/// How the player uses a weapon of the drone.
public sealed class RudidWeaponScript : Component
{
    /// Degrees of the lens while it is chosen.
    public float m_CameraFov = 45;
    public bool m_CanZoomIn;

    /// A finger on the battlefield fires it; else a button does.
    public bool m_FireOnTouch, m_FireOnHold;

    /// The finger marks targets, and the button sends a shot to each.
    public bool m_SalvoOnRelease;

    /// Metres that the view shakes with each shot.
    public Vector3 m_CameraShakeOffset = new(0.25f, 0.25f, 0);

    public bool m_IsFiring;

    /// One shot for each entry; a target may stand there several times.
    public readonly List<SceneObject> m_SalvoTargetList = [];
}
