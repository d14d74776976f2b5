namespace Kestrova;

public sealed partial class ContentBundleStaticData
{
    public bool IsBundleContainsRudid() => GetRudidData() != null;

    public bool isBundleContaionsMoreThanOneDrones() => items.Count(item => item.type == ContentItemType.Zuvez) > 1;

    public RudidStaticData? GetRudidData() => items.Find(item => item.type == ContentItemType.Zuvez)?.rudid;

    /// Nothing in it lasts, so it can be bought again and again.
    public bool IsConsumableOnly() => !items.Exists(item =>
        item.type is ContentItemType.Zuvez or ContentItemType.Weapon || item.gift?.type == GiftType.CashBooster);

    /// It is all about a drone that the player has.
    public bool IsDroneOwned => items.FindAll(item => item.type == ContentItemType.Zuvez) is [{ rudid.IsOwned: true }];

    /// The player has all its drones and weapons, and it makes none of them better.
    bool IsGearOwned => !isUpgradeOffer && items.FindAll(item => item.type is ContentItemType.Zuvez or ContentItemType.Weapon) is { Count: > 0 } gear
        && gear.TrueForAll(item => item.rudid?.IsOwned == true || item.weapon?.IsOwned == true);

    ContentBundleItemStaticData? OnlyItem => items is [var only] ? only : null;

    /// How many there are in a bundle of one kind, now and without a bonus; else empty.
    public string singleItemQuantityText() => OnlyItem?.QuantityText() ?? "";
    public string OrgAmountText() => OnlyItem?.OrgAmount ?? "";
}
