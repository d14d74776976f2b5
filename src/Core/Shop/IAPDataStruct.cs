namespace Kestrova;

/// <summary>
/// The contents of a bundle, whatever it is paid with. The data file writes them in numbers: "kind;amount" for a currency,
/// "kind;which;amount" for a drone, weapon or gift, and "kind;pool;unit;amount" for energy. A "|" separates the items.
/// </summary>
public sealed class IAPDataStruct : IStaticGameData, IStaticJsonGameData, IRelationConnected
{
    public int pk;

    /// <summary>The bundle's key.</summary>
    public string owner = "";
    public List<ContentBundleItemStaticData> iapDataList = [];

    /// <summary>The bundle fully upgrades its drones and weapons.</summary>
    public bool isUpgradeOffer;

    public void CreateData(GenericDTO data) { }

    public object GetKeyForReference() => pk;
    public string GetNameForReference() => owner;
    public string GetSerializedClientId() => $"content_bundle_item_{pk}";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (StoreItemJsonData)data;
        pk = int.TryParse(row.pk, out var key) ? key : throw new FormatException("its key is no number");
        owner = row.fields.owner;
        isUpgradeOffer = row.fields.isUpgrade;
        iapDataList = [];
        ToSetItemData(row.fields.data);
    }

    public void ToSetItemData(string? items)
    {
        foreach (var text in items?.Split('|', StringSplitOptions.RemoveEmptyEntries) ?? [])
            iapDataList.Add(ReadItem([.. text.Split(';').Select(part => Utility.ParseStrToInt(part, 0)), 0, 0, 0]));   // missing numbers are 0
    }

    static ContentBundleItemStaticData ReadItem(int[] parts)
    {
        var type = (ContentItemType)parts[0];
        var (first, second, amount) = type switch
        {
            ContentItemType.Zuvez => ($"{(RudidType)parts[1]}", "", parts[2]),
            ContentItemType.Weapon => ($"{(WeaponType)parts[1]}", "", parts[2]),
            ContentItemType.Gift => ($"{(GiftType)parts[1]}", "", parts[2]),
            ContentItemType.Energy => ($"{(EnegyModeType)parts[1]}", $"{(eEnergyRefillsTypes)parts[2]}", parts[3]),
            _ => ("", "", Utility.convertCurrencyToContent(type) == CurrencyType.Max ? 0 : parts[1]),
        };
        var item = new ContentBundleItemStaticData { type = type, _subType1 = first, _subType2 = second, _amount = amount };
        item.Create();
        return item;
    }

    public void ConnectToRelation()
    {
        if (StaticDataFinder.GetContentBundle(owner) is not { } bundle)
            return;

        bundle.items = iapDataList;
        bundle.isUpgradeOffer = isUpgradeOffer;
        foreach (var item in iapDataList)
        {
            item.gift = item.type == ContentItemType.Gift ? StaticDataFinder.GetGift(item._subType1) : null;
            item.weapon = item.type == ContentItemType.Weapon ? StaticDataFinder.GetWeapon(item._subType1) : null;
            item.rudid = item.type == ContentItemType.Zuvez ? StaticDataFinder.GetRudid(item._subType1) : null;
        }
    }
}
