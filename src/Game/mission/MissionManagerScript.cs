namespace Kestrova;

/// Runs a mission from its intro to the results: the one component that every mission scene has.
public sealed partial class MissionManagerScript : Component
{
    public WinRule[] m_WinRules = [];
    public LossRule[] m_LossRules = [];

    /// The difficulty of this mission, for units and their weapons.
    public float EnemyHealthMultiplier = 1, EnemyDamageMultiplier = 1, AllyHealthMultiplier = 1, AllyDamageMultiplier = 1;

    protected override void OnCreated() => state.Value.Only = this;
}
