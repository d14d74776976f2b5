namespace Kestrova;

/// <summary>A price that other records look up by its key.</summary>
public sealed class CurrencyCostStaticData : StaticRecord, IStaticJsonGameData, IRelationConnected
{
    /// <summary>The table of the records that have this price.</summary>
    public string ownerModel = "";
    public PurchaseCost price = new();

    protected override string RecordIdPrefix => "currency_cost_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (CurrencyCostJsonData)data;
        pk = row.pk;
        ownerModel = row.owner_model;
        price = row.SetCurrency();
    }

    public void ConnectToRelation() { }   // the records with this price look it up

    public CurrencyCostStaticData ShallowCopy() => (CurrencyCostStaticData)MemberwiseClone();
}
