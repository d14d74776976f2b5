using System.Collections.Immutable;

namespace Kestrova;

/// <summary>A booster or another consumable.</summary>
public sealed class GiftStaticData : StaticRecord, IStaticJsonGameData, IRelationConnected
{
    /// <summary>What is offered before a mission, in this order.</summary>
    public static readonly ImmutableArray<GiftType> boosterGifts =
    [
        GiftType.ReactiveArmor, GiftType.ReserveFlares, GiftType.DamageIncreaser, GiftType.FasterReload,
        GiftType.XPBooster, GiftType.AirStrike, GiftType.SOLCannon,
    ];

    public GiftType type;
    public int uses;

    /// <summary>The strength of the effect: armour points, percent of damage, or a factor, as the type needs it.</summary>
    public int amount;

    /// <summary>The gift's place in a sorted list. Nothing in the game sorts gifts by it.</summary>
    public int orderID;

    public string descriptionKey = "";
    public PurchaseCost price = new();
    public string[] attributeKeys = [];
    public readonly List<ItemAttributeStaticData> attributesList = [];

    /// <summary>The wave that the gift brings into a mission. Nothing sets one.</summary>
    public WaveStaticData? m_Wave;

    protected override string RecordIdPrefix => "gift_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (GiftsData)data;
        pk = row.pk;
        type = RudidGameData.ParseEnum<GiftType>(row.Type);
        price = row.SetCurrency();
        uses = row.Uses;
        amount = row.Amount;
        orderID = row.OrderID;
        descriptionKey = row.Description_key == "" ? $"{pk}_MissingDescription" : row.Description_key;
        attributeKeys = RudidGameData.SkipEmpty(row.attributes ?? []);
    }

    public void ConnectToRelation() =>
        attributesList.AddRange(attributeKeys.Select(StaticDataFinder.GetItemAttribute).OfType<ItemAttributeStaticData>());

    /// <summary>A text to sort by, not a name to show. Nothing calls this method.</summary>
    public string GetSortedName() =>
        $"{orderID:D5}_{LocalizationPlatform.GetTranslatedText($"GiftLabel_{pk}", pk)}_{pk}";
}
