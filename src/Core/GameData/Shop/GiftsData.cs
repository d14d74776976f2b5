namespace Kestrova;

public sealed class GiftsData : CurrencyJsonData
{
    public int Amount;
    public int Uses;
    public int OrderID;
    public string name_key = "";
    public string Description_key = "";
    public string Type = "";
    public string[]? attributes;

    public GiftsData() => ModelType = RudidStaticDataMap.GIFTKEY;
}
