namespace Kestrova;

/// <summary>The boosters that the player can use by now.</summary>
static class BoosterOffer
{
    /// <summary>Reactive armour and flares are offered once a mission is unlocked in which somebody shoots at the drone, or if the player has some.</summary>
    public static List<GiftStaticData> Available
    {
        get
        {
            var isThreatened = StaticDataFinder.GetAllMissions().Exists(mission =>
                PersistentDataManager.CheckMissionUnlocked(mission) && SkyThreat.IsIn(mission));
            return [.. GiftStaticData.boosterGifts.Select(type => StaticDataFinder.GetGift($"{type}")).OfType<GiftStaticData>()
                .Where(gift => isThreatened || gift.type is not (GiftType.ReactiveArmor or GiftType.ReserveFlares)
                    || PersistentDataManager.GetNumGifts(gift.pk) > 0)];
        }
    }
}
