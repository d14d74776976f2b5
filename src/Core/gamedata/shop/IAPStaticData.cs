/*
 * Builds a real-money product from an IapJsonData row, taking its cost from SetCurrency.
 * formattedPrice reads "N/A" until ReceivedFormatting replaces it.
 */
namespace Kestrova;

/// Something that is sold for real money.
public sealed class IAPStaticData : StaticRecord, IStaticJsonGameData
{
    public string displayName = "", iosproductid = "", googleplayproductid = "", formattedPrice = "N/A";
    public PurchaseCost price = new();

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (IapJsonData)data;
        (pk, displayName, price) = (row.pk, row.display_name, row.SetCurrency());
        // The row has one product id, which serves both stores.
        iosproductid = googleplayproductid = row.ProductId;
    }

    public void ReceivedFormatting(string text) => formattedPrice = text;
}
