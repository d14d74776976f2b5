namespace Kestrova;

/// <summary>What drones and weapons have in common: levels with stats, ratings and prices, and a place in the shop.</summary>
public abstract partial class GearStaticData : StaticRecord, IStaticJsonGameData, IRelationConnected
{
    public string HVAID = "";
    public string nameKey = "";
    public string descriptionKey = "";
    public string[] attributeKeys = [];
    public readonly List<ItemAttributeStaticData> attributesList = [];
    public PuchaseCategory category;

    /// <summary>The only mode in which the drone or weapon may be used; None for every mode.</summary>
    public GameMode eligibleGamemode = GameMode.None;

    /// <summary>The first tier of the campaign in which the drone or weapon may be used.</summary>
    public int minTier;

    /// <summary>The last tier of the campaign in which the drone or weapon may be used.</summary>
    public int maxTier;

    /// <summary>Whether the drone or weapon may be used in a tier. The mission of the day belongs to no tier (NONE) and allows everything.</summary>
    public bool FitsTier(int tier) => tier == (int)eCampaignType.NONE || (minTier <= tier && tier <= maxTier);

    /// <summary>True if the player got this drone or weapon fully upgraded, out of a pack. It has another paint then.</summary>
    public abstract bool IsMaxOut { get; }

    /// <summary>The name of its picture.</summary>
    public abstract string TextureName { get; }

    /// <summary>The path of its model.</summary>
    public abstract string GetAssetsPath { get; }

    public abstract void SetUpJsonData(RudidGameData data);

    protected void SetUp(CurrencyJsonData row, string mode, string categoryName, string[]? attributes)
    {
        pk = row.pk;
        price = row.SetCurrency();
        eligibleGamemode = Utility.ParseEnum(GameMode.None, mode);
        category = categoryName == "" ? PuchaseCategory.None : RudidGameData.ParseEnum<PuchaseCategory>(categoryName);
        attributeKeys = RudidGameData.SkipEmpty(attributes ?? throw new FormatException("it has no list of attributes"));
        paramConfig = StaticDataManager.GetParamConfig(pk);
        if (paramConfig != null)
            paramConfig.HVAIDValue = HVAID;
    }

    public void ConnectToRelation()
    {
        foreach (var key in attributeKeys)
            if (StaticDataFinder.GetItemAttribute(key) is { } attribute)
                attributesList.Add(attribute);
            else
                Game.Current.Log.Error($"{pk} has an unknown attribute: {key}");
    }
}
