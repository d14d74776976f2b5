namespace Kestrova;

/// <summary>An objective, a challenge or an achievement that was reached.</summary>
public sealed class LocalAchievementData
{
    public string? m_pk;
    public CompletionState m_completionState;
}
