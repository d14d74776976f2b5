/*
 * Adds a gift's own fields to a currency row; attributes is null until set.
 */
namespace Kestrova;

public sealed class GiftsData : CurrencyJsonData
{
    public int Amount, Uses, OrderID;
    public string name_key = "", Description_key = "", Type = "";
    public string[]? attributes;

    public GiftsData() => ModelType = RudidStaticDataMap.GIFTKEY;
}
