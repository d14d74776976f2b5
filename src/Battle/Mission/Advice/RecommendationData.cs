namespace Kestrova;

/// <summary>What a mission asks of the player's loadout, and what is missing.</summary>
public sealed class RecommendationData
{
    public List<StructMissionRequirementData> m_MissionRequirementList = [];
    public MissionStaticData? m_MissionData;

    /// <summary>True: the mission can't start until all of it is met.</summary>
    public bool isMustRequired;
}
