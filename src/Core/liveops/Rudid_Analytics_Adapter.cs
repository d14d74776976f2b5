namespace Kestrova;

/// What the player owns and uses, for the maker's analytics.
public static class Rudid_Analytics_Adapter
{
    public static void TrackDronesProfileEvent() { }
    public static void TrackWeaponProfileEvent() { }
    public static void TrackEnhancementProfileEvent() { }
    public static void TrackUnlockRudid(RudidStaticData drone, CurrencyType currency, int amount) { }
    public static void TrackUnlockWeapon(string weaponPk, CurrencyType currency, int amount) { }
    public static void TrackPurchaseEnhancement(GiftStaticData gift, int amount, CurrencyType currency) { }
    public static void TrackLevelUp(int level, CurrencyType currency, int amount) { }
    public static void TrackAchievementUnlocked(AchievementStaticData achievement, int currency, int amount) { }
    public static void TrackStoreEvent(string eventName, string pk) { }
    public static void TrackMenuFlow(string screen) { }
    public static void TrackShareBtnClick(string button, string screen) { }
    public static void TrackMissionData(AnalyticEvents eventType, MissionStaticData mission) { }
    public static void TrackMissionStartEvent(MissionStaticData mission) { }
    public static void TrackMissionResultWithChallengesEvent(AnalyticEvents eventType, MissionStaticData mission, float duration,
        string status) { }
    public static void TrackSkipChallenge(MissionStaticData? mission, AchievementStaticData challenge, string screen, string answer) { }
    public static void TrackAllUsedEnhancements(MissionStaticData mission, bool success) { }
    public static void TrackParamaterizedEvent(string eventName, Dictionary<string, string> parameters) { }
    public static void AddCurrencyParameters(Dictionary<string, string> parameters, int currencyType, int currencyValue) { }
}
