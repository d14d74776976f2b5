namespace Kestrova;

public sealed class GiftsData : CurrencyJsonData
{
    /// <summary>The strength of the effect, not how many gifts there are; see <see cref="GiftStaticData.amount"/>.</summary>
    public int Amount;

    public int Uses;
    public int OrderID;
    public string name_key = "";
    public string Description_key = "";
    public string Type = "";
    public string[]? attributes;

    public GiftsData() => ModelType = RudidStaticDataMap.GIFTKEY;
}
