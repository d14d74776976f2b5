namespace Kestrova;

/// <summary>Reports events by name to the outside analytics services.</summary>
public static class Rudid_Analytics_Adapter
{
    static readonly PerGame<PeltoAnalyticsConverter> peltoAnalytics = new();
    static readonly PerGame<AppsFlyerEventConverter> appsFlyer = new();

    public static void TrackEvent(string eventName) => peltoAnalytics.Value.PeltoAnalyticsTrack(eventName);

    public static void TrackParamaterizedEvent(string eventName, params IEnumerable<string?> parameters)
    {
        peltoAnalytics.Value.PeltoPurchaseTrack(eventName, parameters);
        appsFlyer.Value.TrackAppsFlyerEvent(eventName, parameters);
    }

    static string DescribeMoney(CurrencyType type, int amount) =>
        amount == -1 ? "" : $"{type} {amount}, balance {PersistentDataManager.GetCurrencyOwned($"{type}")}";

    static string LessonNote => FtueManager.self?.ISFtueActive == true ? "in a lesson" : "";

    static IEnumerable<string> Loadout =>
        StaticDataFinder.GetRudid(PersistentDataManager.GetCurrentRudidPK()) is { } drone
            ? [drone.pk, .. (drone.GetLoadout() ?? []).Where(weapon => weapon != WeaponType.None).Select(weapon => $"{weapon}")]
            : [];

    public static void TrackMenuFlow(string screen) => TrackParamaterizedEvent("FLOW", screen);

    public static void TrackDronesProfileEvent() =>
        TrackParamaterizedEvent("Rudid_profile", StaticDataFinder.GetAllDrones().Where(drone => drone.IsOwned).Select(drone => drone.pk));

    public static void TrackWeaponProfileEvent()
    {
        foreach (var type in StaticDataFinder.GetAllWeapons().Where(weapon => weapon.IsOwned).GroupBy(weapon => weapon.type))
            TrackParamaterizedEvent($"{type.Key}_profile", type.Select(weapon => weapon.pk));
    }

    public static void TrackEnhancementProfileEvent() => TrackParamaterizedEvent("Enhancement_profile",
        from gift in StaticDataFinder.GetAllGifts()
        where GiftStaticData.boosterGifts.Contains(gift.type) && PersistentDataManager.GetNumGifts(gift.pk) > 0
        select $"{PersistentDataManager.GetNumGifts(gift.pk)} {gift.pk}");

    public static void TrackUnlockRudid(RudidStaticData drone, CurrencyType currency, int amount) =>
        TrackParamaterizedEvent("Unlock_Rudid", drone.pk, LessonNote, DescribeMoney(currency, amount));

    public static void TrackUnlockWeapon(string weaponPk, CurrencyType currency, int amount) =>
        TrackParamaterizedEvent("Unlock_Weapon", weaponPk, LessonNote, DescribeMoney(currency, amount));

    public static void TrackPurchaseEnhancement(GiftStaticData gift, int amount, CurrencyType currency) =>
        TrackParamaterizedEvent("Buy_Enhancement", $"{amount} {gift.pk}", DescribeMoney(currency, gift.price.GetCurrencyValue(currency)));

    public static void TrackLevelUp(int level, CurrencyType currency, int amount) =>
        TrackParamaterizedEvent("LevelUp", $"{level}", DescribeMoney(currency, amount));

    public static void TrackAchievementUnlocked(AchievementStaticData achievement) => TrackParamaterizedEvent("Achievement_Unlock", achievement.pk);

    /// <summary>Reports the money that a purchased bundle has brought.</summary>
    public static void TrackPurchaseInformation(ContentBundleStaticData bundle) => TrackParamaterizedEvent("Store", [bundle.pk, ..
        from item in bundle.items
        let currency = Utility.convertCurrencyToContent(item.type)
        where currency is not (CurrencyType.Max or CurrencyType.Energy)
        select DescribeMoney(currency, item.amount)]);

    /// <summary>The player has connected their account, left it, or chosen between its progress and that of this device.</summary>
    public static void TrackFacebookEvent(string eventName) => TrackParamaterizedEvent(eventName, Q_StateManager.activeScreen?.Name, LessonNote);

    public static void TrackStoreEvent(string eventName, string pk) => TrackParamaterizedEvent(eventName, pk);
    public static void TrackShareBtnClick(string button, string screen) => TrackParamaterizedEvent(button, screen);
    public static void TrackMissionData(AnalyticEvents eventType, MissionStaticData mission) => TrackParamaterizedEvent($"{eventType}", mission.pk, LessonNote);
    public static void TrackMissionStartEvent(MissionStaticData mission) => TrackParamaterizedEvent("Mission_Start", [mission.pk, .. Loadout]);

    /// <summary>Reports a mission's result, loadout and duration, but no challenges. <paramref name="status"/> is what the player does next, such as "Restart".</summary>
    public static void TrackMissionResultWithChallengesEvent(AnalyticEvents eventType, MissionStaticData mission, float duration, string status) =>
        TrackParamaterizedEvent($"{eventType}", [mission.pk, .. Loadout, $"{duration:0} s", status]);

    public static void TrackSkipChallenge(MissionStaticData? mission, AchievementStaticData challenge, string screen, string answer) =>
        TrackParamaterizedEvent("Mission_Skip_Challenge", mission?.pk, challenge.pk, screen, answer);

    public static void TrackAllUsedEnhancements(MissionStaticData mission, bool success) => TrackParamaterizedEvent("Mission_Enh_Used",
        [mission.pk, .. GiftStaticData.boosterGifts.Where(PersistentDataManager.IsBoosterEquiped).Select(booster => $"{booster}"), success ? "Victory" : "Fail"]);

    public static void TrackRepair(string drone, int gold) => TrackParamaterizedEvent("Repair_Rudid", drone, DescribeMoney(CurrencyType.Premium, gold));
}
