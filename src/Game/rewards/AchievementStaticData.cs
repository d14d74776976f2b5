namespace Kestrova;

/// An achievement, a challenge or the objective of a mission.
public class AchievementStaticData : IStaticJsonGameData
{
    public string pk = "";
}
