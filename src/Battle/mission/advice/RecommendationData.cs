namespace Kestrova;

/// What a mission asks of the player's loadout, and what he lacks.
public sealed class RecommendationData
{
    public List<StructMissionRequirementData> m_MissionRequirementList = [];
    public MissionStaticData? m_MissionData;

    /// Who doesn't meet it can't start the mission.
    public bool isMustRequired;
}
