namespace Kestrova;

/// A price that others look up by its key.
public sealed class CurrencyCostStaticData : StaticRecord, IStaticJsonGameData, IRelationConnected
{
    /// The table whose records cost this.
    public string ownerModel = "";
    public PurchaseCost price = new();

    protected override string ClientIdPrefix => "currency_cost_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (CurrencyCostJsonData)data;
        (pk, ownerModel, price) = (row.pk, row.owner_model, row.SetCurrency());
    }

    public void ConnectToRelation() { }   // the owners look their cost up

    public CurrencyCostStaticData ShallowCopy() => (CurrencyCostStaticData)MemberwiseClone();
}
