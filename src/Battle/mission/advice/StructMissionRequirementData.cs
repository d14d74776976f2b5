namespace Kestrova;

/// Whether a requirement is met, and how the player could meet it.
public sealed class StructMissionRequirementData
{
    public IMissionRequirement m_requirement = null!;
    public RecommendationAction m_ActionRequired;

    /// The gear in question. None where the player has yet to choose it.
    public WeaponType m_wepaonPk;
    public RudidType m_rudidPk = RudidType.None;

    /// -1 for gear that the player doesn't own.
    public float m_currentrating = -1;
    public int m_currentTierNumber;
}
