namespace Kestrova;

/// Follows the player's progress in one achievement or challenge.
public class AnalystScript
{
    public string m_AchievementPK = "";
}
