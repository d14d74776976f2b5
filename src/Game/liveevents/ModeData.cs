namespace Kestrova;

/// How a live event is played.
public sealed class ModeData
{
    public float ScoreMultiplier = 1;
    public string EventConfig = "";
}
