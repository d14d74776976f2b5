namespace Kestrova;

/// Advises which weapons to take into a mission.
public sealed class RecommendationSystemController : LastingManager<RecommendationSystemController>;
