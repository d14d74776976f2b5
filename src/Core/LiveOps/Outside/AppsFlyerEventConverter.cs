namespace Kestrova;

/// <summary>Would send events to an attribution service, which tells where players come from. There is none, and the event log has the events already.</summary>
public sealed class AppsFlyerEventConverter
{
    public void TrackAppsFlyerEvent(string eventName, IEnumerable<string?> facts) { }
    public void TrackAppsFlyerEvent(string eventName, string value) { }
}
