namespace Kestrova;

/// <summary>What units do when they come to a destination. Times are in seconds.</summary>
public sealed class AgentPathNode : Component
{
    public float m_waitTime;

    /// <summary>Replaces <see cref="m_waitTime"/> for units that look around, unless it is 0.</summary>
    public float m_LookAroundwaitTime;

    /// <summary>How high aircraft fly on their way here; 0 leaves it to them.</summary>
    public float m_targetHeight;

    public bool fireWeapon;
    public SceneObject? fireWeaponTarget { get => field.NullIfDestroyed(); set; }
    public float fireWeaponDelay;
    public int numShots = 1;

    /// <summary>Seconds from one shot to the next.</summary>
    public float numShotDelay;

    /// <summary>On arrival, <see cref="ToggleOn"/> switches the unit's search for targets on or off.</summary>
    public bool UseToggleAITargeting;
    public bool ToggleOn;

    /// <summary>At the last destination the unit puts <see cref="dynamite"/> down.</summary>
    public bool explodeOnArrival;
    public Template? dynamite;
}
