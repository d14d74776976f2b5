namespace Kestrova;

/// Tells how far new players come.
public static class RudidFireBaseEvent
{
    public static void HomeHUDPanelButonAction(string button) { }

    /// "purchased".
    public static void Premium_FunnelEvent(string action) { }

    public static void FTUE_EVENT(string step) { }

    /// Once for each installation.
    public static void TriggerShowDilayRewardEvent() { }
    public static void TriggerShowDilayRewardClaimFirstTimeEvent() { }
    public static void MessionEnd(GameMode mode, Dictionary<string, string> values) { }
}
