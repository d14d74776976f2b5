namespace Kestrova;

/// What a mission asks of the player's loadout.
public sealed class RecommendationData
{
    public List<StructMissionRequirementData> m_MissionRequirementList = [];

    /// Who doesn't meet it can't start the mission.
    public bool isMustRequired;
}
