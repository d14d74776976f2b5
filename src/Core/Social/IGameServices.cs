namespace Kestrova;

/// <summary>The platform's list of a player's achievements. It answers each report with one of its signals.</summary>
public interface IGameServices
{
    void SubmitAchievementProgress(string achievementID, int count);

    Signal<string> AchievementReportSuccess { get; }

    /// <summary>Raised with the achievement and the reason.</summary>
    Signal<string, string> AchievementReportFailed { get; }
}
