namespace Kestrova;

/// A live event.
public sealed class EventData
{
    /// It scores by rules of its own, which this text holds.
    public bool useScoreConfig;
    public string scoreConfigData = "";

    /// Names the effect of the weather; none for clear skies.
    public string EnvironmentalEffect = "";
    public ModeData modeData = new();
}
