namespace Kestrova;

/// <summary>
/// How the player aims and fires a weapon of the drone, and what they have marked for it. The weapon itself is the
/// <see cref="WeaponScript"/> of the same object.
/// </summary>
public sealed class RudidWeaponScript : Component
{
    /// <summary>The camera's field of view in degrees while the weapon is chosen.</summary>
    public float m_CameraFov = 45;
    public bool m_CanZoomIn;

    /// <summary>Keeps the fire button from firing the weapon. Nothing fires on a touch, despite the name.</summary>
    public bool m_FireOnTouch;

    /// <summary>
    /// The weapon answers to a finger on the battlefield: it fires there, and the fire button does nothing. With <see cref="m_SalvoOnRelease"/>, the finger
    /// marks targets instead.
    /// </summary>
    public bool m_FireOnHold;

    /// <summary>
    /// The weapon needs marked targets: a finger marks them, and the fire button sends a shot to each. Nothing is fired when the finger lifts, despite the
    /// name.
    /// </summary>
    public bool m_SalvoOnRelease;

    /// <summary>Metres that the view shakes with each shot.</summary>
    public Vector3 m_CameraShakeOffset = new(0.25f, 0.25f, 0);

    public bool m_IsFiring;

    /// <summary>One shot for each entry; a target may stand there several times.</summary>
    public readonly List<SceneObject> m_SalvoTargetList = [];
}
