namespace Kestrova;

public sealed partial class ContentBundleStaticData
{
    public bool IsBundleContainsRudid() => GetRudidData() != null;

    public bool isBundleContaionsMoreThanOneDrones() => items.Count(item => item.type == ContentItemType.Zuvez) > 1;

    public RudidStaticData? GetRudidData() => items.Find(item => item.type == ContentItemType.Zuvez)?.rudid;

    /// <summary>Whether the player uses up everything in the bundle, and can buy it again.</summary>
    public bool IsConsumableOnly() => !items.Exists(item =>
        item.type is ContentItemType.Zuvez or ContentItemType.Weapon || item.gift?.type == GiftType.CashBooster);

    ContentBundleItemStaticData? OnlyItem => items is [var only] ? only : null;

    /// <summary>The amounts in a bundle with a single item: now, and without a bonus. Empty for other bundles.</summary>
    public string singleItemQuantityText() => OnlyItem?.QuantityText() ?? "";
    public string OrgAmountText() => OnlyItem?.OrgAmount ?? "";
}
