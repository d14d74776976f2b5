namespace Kestrova;

/// The platform's list of a player's achievements. It answers each report with one of its signals.
public interface IGameServices
{
    void SubmitAchievementProgress(string achievementID, int count);

    Signal<string> AchievementReportSuccess { get; }

    /// Raised with the achievement and the reason.
    Signal<string, string> AchievementReportFailed { get; }
}
