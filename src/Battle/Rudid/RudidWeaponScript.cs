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

    /// <summary>A finger on the battlefield fires the weapon; the fire button doesn't.</summary>
    public bool m_FireOnHold;

    /// <summary>The finger only marks targets, and the fire button sends a shot to each. Nothing is fired when the finger lifts, despite the name.</summary>
    public bool m_SalvoOnRelease;

    /// <summary>Metres that the view shakes with each shot.</summary>
    public Vector3 m_CameraShakeOffset = new(0.25f, 0.25f, 0);

    public bool m_IsFiring;

    /// <summary>One shot for each entry; a target may stand there several times.</summary>
    public readonly List<SceneObject> m_SalvoTargetList = [];
}
