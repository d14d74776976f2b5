namespace Kestrova;

/// What units do when they come to a destination. Times are in seconds.
public sealed class AgentPathNode : Component
{
    public float m_waitTime;

    /// Instead, for those who look around.
    public float m_LookAroundwaitTime;

    /// How high aircraft fly on their way here; 0 leaves it to them.
    public float m_targetHeight;

    public bool fireWeapon;
    public SceneObject? fireWeaponTarget { get => field.Live(); set; }
    public float fireWeaponDelay, numShotDelay;
    public int numShots = 1;

    /// Switches its search for targets on or off.
    public bool UseToggleAITargeting, ToggleOn;

    /// At the last destination this is put down.
    public bool explodeOnArrival;
    public Template? dynamite;
}
