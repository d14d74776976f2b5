namespace Kestrova;

/// How a live event is played.
public sealed class ModeData
{
    public float ScoreMultiplier = 1;

    /// Keys of its texts.
    public string MissionBriefing = "", ChapterHeading = "", MissionSummary = "";

    public string EventConfig = "";
}
