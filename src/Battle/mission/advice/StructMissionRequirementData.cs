namespace Kestrova;

/// Whether a requirement is met, and by what it could be.
public sealed class StructMissionRequirementData
{
    public IMissionRequirement m_requirement = null!;
    public RecommendationAction m_ActionRequired;

    /// What it is about. None where the player has yet to choose one.
    public WeaponType m_wepaonPk;
    public RudidType m_rudidPk = RudidType.None;

    /// -1 for what he doesn't own.
    public float m_currentrating = -1;
    public int m_currentTierNumber;
}
