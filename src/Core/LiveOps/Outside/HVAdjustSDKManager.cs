using HVPlugins.AdMediation;

namespace Kestrova;

/// <summary>Stands in for an attribution service, which tells what advertising brings good players: its events end in the event log.</summary>
public static class HVAdjustSDKManager
{
    public static void Initialize() => EventLog.Write("Initialize");
    public static void AppLaunchEvent() => EventLog.Write("App_Launch");

    public static void AdEvent(AdType adType, string placement) => EventLog.Write("Ad", $"{adType}", placement);
    public static void LevelProgressEvent(string level) => EventLog.Write("Level_Progress", level);
    public static void TutorialCompleteEvent() => EventLog.Write("Tutorial_Complete");
    public static void onTutorialComplete(bool isComplete) => EventLog.Write("Tutorial", isComplete ? "complete" : "left");
    public static void mission_complete() => EventLog.Write("Mission_Complete");

    public static void Event_Started(string liveEvent) => EventLog.Write("Event_Started", liveEvent);
    public static void Event_Top100(string liveEvent, long rank) => EventLog.Write("Event_Top100", liveEvent, $"place {rank}");
    public static void Event_Top1000(string liveEvent, long rank) => EventLog.Write("Event_Top1000", liveEvent, $"place {rank}");
    public static void OnAjustEvent(AbjustEnum step, int playerLevel, string userType) =>
        EventLog.Write($"{step}", $"level {playerLevel}", userType);

    public static void weapon_unlock(string type, string pk) => EventLog.Write("Weapon_Unlock", type, pk);
    public static void weapon_upgrade(string type, string pk, string parameter) => EventLog.Write("Weapon_Upgrade", type, pk, parameter);

    public static void Pur_Sub_Weekly(string id) => EventLog.Write("Subscription_Weekly", id);
    public static void Pur_Sub_Monthly(string id) => EventLog.Write("Subscription_Monthly", id);
    public static void SubscriptionPurchaseEvent(string purchase, string price) => EventLog.Write("Subscription_Purchase", purchase, price);
    public static void IAPPurchaseEvent(string purchase) => EventLog.Write("Purchase", purchase);
    public static void OnPurchaseComplete(string purchase) => EventLog.Write("Purchase_Complete", purchase);
}
