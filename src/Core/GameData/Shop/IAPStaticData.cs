/*
 * Holds one real-money product, filled from its IapJsonData row by SetUpJsonData; formattedPrice
 * keeps "N/A" until ReceivedFormatting brings a text.
 */
namespace Kestrova;

/// <summary>Something that is sold for real money.</summary>
public sealed class IAPStaticData : StaticRecord, IStaticJsonGameData
{
    public string displayName = "";
    public string iosproductid = "";
    public string googleplayproductid = "";
    public string formattedPrice = "N/A";
    public PurchaseCost price = new();

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (IapJsonData)data;
        pk = row.pk;
        displayName = row.display_name;
        price = row.SetCurrency();
        // A row has a single ProductId, so both stores must know the product by the same id.
        iosproductid = row.ProductId;
        googleplayproductid = row.ProductId;
    }

    public void ReceivedFormatting(string text) => formattedPrice = text;
}
