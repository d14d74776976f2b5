namespace Kestrova;

/// An objective, a challenge or an achievement that was reached.
public sealed class LocalAchievementData
{
    public string? m_pk;
    public CompletionState m_completionState;
}
