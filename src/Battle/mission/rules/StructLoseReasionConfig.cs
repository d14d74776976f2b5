namespace Kestrova;

/// What the results advise after a defeat: by its cause, or to a player who has lost this mission 'm_MissionLoseCount' times.
public sealed class StructLoseReasionConfig
{
    public DefeatCause Cause;
    public string m_FailMessageKey = "", LoseImageKey = "";
    public int m_MissionLoseCount;
}
