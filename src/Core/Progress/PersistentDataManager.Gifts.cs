namespace Kestrova;

/// <summary>Boosters and other consumables: one entry of the save for each that the player holds. They go by the names of GiftType.</summary>
public static partial class PersistentDataManager
{
    const string GiftReportName = "EnhancementGift";

    /// <summary>How many boosters of each kind the player had before the running mission. Not saved.</summary>
    public static Dictionary<GiftType, int> SavedGifts => state.Value.GiftsBeforeMission;

    /// <summary>
    /// Adds boosters or other consumables to those of the player, without a payment. Doesn't save. <paramref name="_isConvert"/> only keeps the
    /// live service from hearing of them.
    /// </summary>
    public static void PurchaseGift(string pk, int quantity, bool _isConvert = false) =>
        AddGifts(pk, quantity, _isConvert ? null : GiftReportName);

    /// <summary>Adds a gift that a friend has sent.</summary>
    public static void AddNewGift(PlayerGiftData giftToReceive)
    {
        LoadedPlayerData.socialGiftsReceived.Add(giftToReceive);
        ReportGift(GiftReportName, giftToReceive.pk, 1);
        SavePlayerData();
    }

    static void AddGifts(string pk, int quantity, string? report = null)
    {
        for (var i = 0; i < quantity; i++)
            LoadedPlayerData.socialGiftsReceived.Add(new(pk, "", "", 0));

        if (report != null)
            ReportGift(report, pk, quantity);
    }

    static void ReportGift(string reportName, string pk, int quantity) =>
        HVGameOfWhalesManager.Converting(reportName, new() { ["Enhancement_gift_" + pk] = quantity });

    public static List<PlayerGiftData> GetPlayerGiftList() => LoadedPlayerData.socialGiftsReceived;

    /// <summary>Counts the player's boosters or other consumables of a kind, with what the mission has lent.</summary>
    public static int GetNumGifts(string giftPk) => LoadedPlayerData.socialGiftsReceived.Count(gift => gift.pk == giftPk) + (LentGift == giftPk ? 1 : 0);

    public static List<PlayerGiftData> GetPlayerSabotageGiftItems() => GetGiftsOfType(GiftType.Sabotage);
    public static List<PlayerGiftData> GetPlayerReinforcementGiftItems() => GetGiftsOfType(GiftType.Reinforcement);

    static List<PlayerGiftData> GetGiftsOfType(GiftType type) =>
        LoadedPlayerData.socialGiftsReceived.FindAll(gift => StaticDataFinder.GetGift(gift.pk)?.type == type);

    static bool IsBooster(GiftType type) => GiftStaticData.boosterGifts.Contains(type);

    /// <summary>How many the player holds of each kind of booster.</summary>
    public static Dictionary<GiftType, int> GetCurrentGifts()
    {
        var giftCounts = new Dictionary<GiftType, int>();
        foreach (var gift in StaticDataFinder.GetAllGifts().Where(gift => IsBooster(gift.type)))
            giftCounts[gift.type] = GetNumGifts(gift.pk);

        return giftCounts;
    }

    public static void SaveGiftsBeforeFight() => state.Value.GiftsBeforeMission = GetCurrentGifts();

    /// <summary>Equips a booster, or takes it off. Doesn't save.</summary>
    public static void ToggleEquipBooster(string pk)
    {
        if (StaticDataFinder.GetGift(pk) is { } gift)
            ToggleEquipBooster((int)gift.type);
    }

    /// <summary>Equips a booster, or takes it off. <paramref name="boosterSlotIndex"/> is the number of its <see cref="GiftType"/>, not of a slot. Doesn't save.</summary>
    public static void ToggleEquipBooster(int boosterSlotIndex) =>
        LoadedPlayerData.equippedEnhancements[boosterSlotIndex] = !LoadedPlayerData.equippedEnhancements[boosterSlotIndex];

    /// <summary>The cash booster always works while the player has one. Despite the name, this switches a used-up booster off: it has to be chosen again.</summary>
    public static bool IsBoosterEquiped(GiftType type)
    {
        if (GetNumGifts($"{type}") == 0)
        {
            LoadedPlayerData.equippedEnhancements[(int)type] = false;
            return false;
        }

        return type == GiftType.CashBooster || LoadedPlayerData.equippedEnhancements[(int)type];
    }

    /// <summary>Uses up a gift. False when the player has none. The cash booster is never used up.</summary>
    public static bool UseGift(string giftPk, bool saveImmediate)
    {
        if (giftPk == nameof(GiftType.CashBooster))
            return true;

        if (GetNumGifts(giftPk) == 0)
            return false;

        if (Enum.TryParse<GiftType>(giftPk, out var type) && IsBooster(type))
            MessageManagerScript.IncStatEvent("UsedGift" + giftPk, 1, UniqueUnitType.None);

        if (LentGift == giftPk)
        {
            LentGift = "";
            return true;
        }

        var ownedGift = LoadedPlayerData.socialGiftsReceived.Find(gift => gift.pk == giftPk)!;
        if (ownedGift.usesRemaining > 1)
        {
            ownedGift.usesRemaining--;
            return true;
        }

        LoadedPlayerData.socialGiftsReceived.Remove(ownedGift);
        ReportGift(GiftReportName, giftPk, -1);
        if (saveImmediate)
            SavePlayerData();

        return true;
    }
}
