namespace Kestrova;

/// <summary>Would hand the game's facts to a service that asks where players come from. There is none, and the event log has them already.</summary>
public sealed class AppsFlyerEventConverter
{
    public void TrackAppsFlyerEvent(string eventName, IEnumerable<string?> facts) { }
    public void TrackAppsFlyerEvent(string eventName, string value) { }
}
