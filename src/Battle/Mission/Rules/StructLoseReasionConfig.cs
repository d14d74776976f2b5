namespace Kestrova;

/// <summary>What the results advise after a defeat: by its cause, or to a player who has lost this mission at most <see cref="m_MissionLoseCount"/> times.</summary>
public sealed class StructLoseReasionConfig
{
    public DefeatCause Cause;
    public string m_FailMessageKey = "";
    public string LoseImageKey = "";
    public int m_MissionLoseCount;
}
