namespace Kestrova;

/// <summary>Raises the launcher of a missile truck before it fires, and lowers it to load.</summary>
public sealed class AIScudAimControllerScript : Component
{
    public WeaponScript? m_Weapon { get => field.NullIfDestroyed(); set; }

    /// <summary>The part that moves.</summary>
    public SceneObject? m_WeaponJointRef { get => field.NullIfDestroyed(); set; }

    /// <summary>An object with the direction of the raised launcher.</summary>
    public SceneObject? m_WeaponJointRaisedRef { get => field.NullIfDestroyed(); set; }

    /// <summary>An object with the direction of the lowered launcher.</summary>
    public SceneObject? m_WeaponJointLoweredRef { get => field.NullIfDestroyed(); set; }

    public GameSoundScript? raiseSound { get => field.NullIfDestroyed(); set; }

    SceneObject? m_DesiredWeaponJointRef { get => field.NullIfDestroyed(); set; }

    protected override void OnEnabled()
    {
        m_Weapon?.WeaponPrefireEventList += Raise;
        m_Weapon?.WeaponStartReloadEventList += Lower;
        m_DesiredWeaponJointRef = m_WeaponJointLoweredRef;
        TurnLauncher(1);
    }

    protected override void OnDisabled()
    {
        m_Weapon?.WeaponPrefireEventList -= Raise;
        m_Weapon?.WeaponStartReloadEventList -= Lower;
    }

    void Raise(SceneObject weapon)
    {
        raiseSound?.PlaySound();
        m_DesiredWeaponJointRef = m_WeaponJointRaisedRef;
    }

    void Lower(SceneObject weapon) => m_DesiredWeaponJointRef = m_WeaponJointLoweredRef;

    /// <summary>Moves the launcher, slower the nearer it gets to its goal.</summary>
    protected override void OnFrame() => TurnLauncher(Time.Delta);

    void TurnLauncher(float share)
    {
        if (m_WeaponJointRef is { } joint && m_DesiredWeaponJointRef is { } goal)
            joint.Rotation = Quaternion.Slerp(joint.Rotation, goal.Rotation, share);
    }
}
