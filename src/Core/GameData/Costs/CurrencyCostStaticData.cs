namespace Kestrova;

/// <summary>A price that others look up by its key.</summary>
public sealed class CurrencyCostStaticData : StaticRecord, IStaticJsonGameData, IRelationConnected
{
    /// <summary>The table whose records cost this.</summary>
    public string ownerModel = "";
    public PurchaseCost price = new();

    protected override string ClientIdPrefix => "currency_cost_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (CurrencyCostJsonData)data;
        pk = row.pk;
        ownerModel = row.owner_model;
        price = row.SetCurrency();
    }

    public void ConnectToRelation() { }   // the owners look their cost up

    public CurrencyCostStaticData ShallowCopy() => (CurrencyCostStaticData)MemberwiseClone();
}
