namespace Kestrova;

/// What a mission asks of the player's loadout, and what is missing.
public sealed class RecommendationData
{
    public List<StructMissionRequirementData> m_MissionRequirementList = [];
    public MissionStaticData? m_MissionData;

    /// True: the mission can't start until all of it is met.
    public bool isMustRequired;
}
