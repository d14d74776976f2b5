namespace Kestrova;

/// Which packs of the shop this player sees, owns or can still buy.
public static class PacksOfPlayer
{
    extension(ContentBundleStaticData pack)
    {
        /// The pack can be bought only once, and the player has it, or all of its drones and weapons.
        public bool isBundleAlreadyPurchase =>
            pack.type is ContentBundleType.Bundle or ContentBundleType.StarterPack && !pack.IsConsumableOnly()
            && (PersistentDataManager.IsOwningBundle(pack) || pack.IsGearOwned);

        /// The pack holds one drone, which the player has.
        public bool IsDroneOwned => pack.items.FindAll(item => item.type == ContentItemType.Zuvez) is [{ rudid.IsOwned: true }];

        /// The player has all drones and weapons of the pack, and the pack doesn't upgrade them.
        bool IsGearOwned => !pack.isUpgradeOffer
            && pack.items.FindAll(item => item.type is ContentItemType.Zuvez or ContentItemType.Weapon) is { Count: > 0 } gear
            && gear.TrueForAll(item => item.rudid?.IsOwned == true || item.weapon?.IsOwned == true);

        public bool IsShown
        {
            get
            {
                if (pack.paramConfig is null)
                    return false;
                var owned = PersistentDataManager.IsOwningBundle(pack) && !pack.IsConsumableOnly();
                return owned || pack.IsOnSale() && pack.IsForThisPlayer && (!pack.IsCheckInstalDayOffer || pack.IsInstalDayOffer)
                    && (pack.subType != ContentBundleSubType.MaxOut || pack.IsOfferProductActive);
            }
        }

        bool IsForThisPlayer =>
            pack.EligibleTierNumberList?.Contains(PersistentDataManager.MaxStoryTier) != false
            && pack.EligiblePlayerLevelList?.Contains(PersistentDataManager.GetPlayerLevel()) != false
            && (pack.UserCategoryName is null || pack.UserCategoryName.Any(Utility.CheckUserCategory));

        /// Whether there is still something to buy.
        public bool IsVaild() => pack.type switch
        {
            ContentBundleType.Bundle or ContentBundleType.StarterPack => !pack.isBundleAlreadyPurchase,
            ContentBundleType.Standard or ContentBundleType.Premium => !pack.IsOfferPurchaseCap,
            _ => true,
        };
    }
}
