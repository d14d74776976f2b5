namespace Kestrova;

/// <summary>Which packs of the shop this player sees, owns or can still buy.</summary>
public static class PacksOfPlayer
{
    extension(ContentBundleStaticData pack)
    {
        /// <summary>
        /// The player has the pack, or got all of its drones and weapons in other ways and the pack wouldn't upgrade them. False for packs that
        /// can be bought again.
        /// </summary>
        public bool isBundleAlreadyPurchase =>
            pack.type is ContentBundleType.Bundle or ContentBundleType.StarterPack && !pack.IsConsumableOnly()
            && (PersistentDataManager.IsOwningBundle(pack) || pack.IsGearOwned);

        /// <summary>The pack holds one drone, which the player has.</summary>
        public bool IsDroneOwned => pack.items.FindAll(item => item.type == ContentItemType.Zuvez) is [{ rudid.IsOwned: true }];

        /// <summary>The player has all drones and weapons of the pack, and the pack doesn't upgrade them.</summary>
        bool IsGearOwned => !pack.isUpgradeOffer
            && pack.items.FindAll(item => item.type is ContentItemType.Zuvez or ContentItemType.Weapon) is { Count: > 0 } gear
            && gear.TrueForAll(item => item.rudid?.IsOwned == true || item.weapon?.IsOwned == true);

        /// <summary>Whether the shop lists the pack for this player, to buy or as one that they own.</summary>
        public bool IsShown
        {
            get
            {
                if (pack.paramConfig is null)
                    return false;

                if (PersistentDataManager.IsOwningBundle(pack) && !pack.IsConsumableOnly())
                    return true;

                var isForEveryDay = !pack.IsCheckInstalDayOffer;
                var isRightDay = isForEveryDay || pack.IsInstalDayOffer;
                var isUpgradePack = pack.subType == ContentBundleSubType.MaxOut;
                var isOffered = !isUpgradePack || pack.IsOfferProductActive;
                return pack.IsOnSale() && pack.IsForThisPlayer && isRightDay && isOffered;
            }
        }

        bool IsForThisPlayer =>
            pack.EligibleTierNumberList?.Contains(PersistentDataManager.MaxStoryTier) != false
            && pack.EligiblePlayerLevelList?.Contains(PersistentDataManager.GetPlayerLevel()) != false
            && (pack.UserCategoryName is null || pack.UserCategoryName.Any(Utility.CheckUserCategory));

        /// <summary>Whether there is still something to buy.</summary>
        public bool IsVaild() => pack.type switch
        {
            ContentBundleType.Bundle or ContentBundleType.StarterPack => !pack.isBundleAlreadyPurchase,
            ContentBundleType.Standard or ContentBundleType.Premium => !pack.IsOfferPurchaseCap,   // not sold out for now
            _ => true,
        };
    }
}
