using HVPlugins.AdMediation;

namespace Kestrova;

/// What a service would hear that tells which advertising brings good players. There is none: it ends in the event log.
public static class HVAdjustSDKManager
{
    public static void AdEvent(AdType adType, string placement) => EventLog.Write("Ad", $"{adType}", placement);
    public static void LevelProgressEvent(string level) => EventLog.Write("Level_Progress", level);
    public static void Event_Top100(string liveEvent, long rank) => EventLog.Write("Event_Top100", liveEvent, $"place {rank}");
    public static void Event_Top1000(string liveEvent, long rank) => EventLog.Write("Event_Top1000", liveEvent, $"place {rank}");
}
