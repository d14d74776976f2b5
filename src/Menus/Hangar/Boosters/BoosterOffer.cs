namespace Kestrova;

/// <summary>The boosters that the player can use by now.</summary>
static class BoosterOffer
{
    /// <summary>What protects the drone comes with the first mission in which somebody shoots at it.</summary>
    public static List<GiftStaticData> Available
    {
        get
        {
            var isThreatened = StaticDataFinder.GetAllMissions().Exists(mission =>
                PersistentDataManager.CheckMissionUnlocked(mission, false) && SkyThreat.IsIn(mission));
            return [.. GiftStaticData.boosterGifts.Select(type => StaticDataFinder.GetGift($"{type}")).OfType<GiftStaticData>()
                .Where(gift => isThreatened || gift.type is not (GiftType.ReactiveArmor or GiftType.ReserveFlares)
                    || PersistentDataManager.GetNumGifts(gift.pk) > 0)];
        }
    }
}
