namespace Kestrova;

/// What the results say to a player who has lost this mission so many times.
public sealed class StructLoseReasionConfig
{
    public string m_FailMessageKey = "", LoseImageKey = "";
    public int m_MissionLoseCount;
}
