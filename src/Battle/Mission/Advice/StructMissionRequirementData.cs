namespace Kestrova;

/// <summary>Whether a requirement is met, and how the player could meet it.</summary>
public sealed class StructMissionRequirementData
{
    public IMissionRequirement m_requirement = null!;
    public RecommendationAction m_ActionRequired;

    /// <summary>The gear in question. None where the player has yet to choose it.</summary>
    public WeaponType m_wepaonPk;
    public RudidType m_rudidPk = RudidType.None;

    /// <summary>-1 for gear that the player doesn't own.</summary>
    public float m_currentrating = -1;
    public int m_currentTierNumber;
}
