namespace Kestrova;

/// What units do when they come to a destination. Times are in seconds.
public sealed class AgentPathNode : Component
{
    public float m_waitTime;

    /// Replaces 'm_waitTime' for units that look around; 0: it doesn't.
    public float m_LookAroundwaitTime;

    /// How high aircraft fly on their way here; 0 leaves it to them.
    public float m_targetHeight;

    public bool fireWeapon;
    public SceneObject? fireWeaponTarget { get => field.Live(); set; }
    public float fireWeaponDelay, numShotDelay;
    public int numShots = 1;

    /// With 'UseToggleAITargeting', 'ToggleOn' switches the unit's search for targets on or off.
    public bool UseToggleAITargeting, ToggleOn;

    /// At the last destination the unit puts 'dynamite' down.
    public bool explodeOnArrival;
    public Template? dynamite;
}
