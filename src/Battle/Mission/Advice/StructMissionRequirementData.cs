namespace Kestrova;

/// <summary>The result of checking one requirement of a mission: whether it is met, and how the player could meet it.</summary>
public sealed class StructMissionRequirementData
{
    public IMissionRequirement m_requirement = null!;
    public RecommendationAction m_ActionRequired;

    /// <summary>The weapon in question. None for a drone, and where the player has yet to choose a weapon.</summary>
    public WeaponType m_wepaonPk;

    /// <summary>The drone in question. None for a weapon, and where the player has yet to choose a drone.</summary>
    public RudidType m_rudidPk = RudidType.None;

    /// <summary>-1 for gear that the player doesn't own.</summary>
    public float m_currentrating = -1;

    /// <summary>The mission's tier, which the gear must fit.</summary>
    public int m_currentTierNumber;
}
