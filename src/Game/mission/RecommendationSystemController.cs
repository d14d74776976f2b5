namespace Kestrova;

/// Advises which weapons to take into a mission.
public sealed class RecommendationSystemController : LastingManager<RecommendationSystemController>
{
    public RecommendationData areAllMissionRequirementsSatisfied(MissionStaticData missionData) => new();

    /// By the last look at a mission.
    public bool IsAllRequiremntsSatisfied() => true;
}
