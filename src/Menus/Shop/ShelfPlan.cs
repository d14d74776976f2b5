namespace Kestrova;

/// <summary>Which cards a shelf of the shop has, and how they are arranged.</summary>
sealed record ShelfPlan(ContentBundleStaticData Large, List<ContentBundleStaticData> Small, bool HasFreeEnergy)
{
    /// <summary>Columns of small cards beside the large one, in rows of two. With more of them the shelf scrolls.</summary>
    const int MaxColumns = 3;

    /// <summary>Small cards that stand before the packs.</summary>
    public int FreeOfferCount => HasFreeEnergy ? 1 : 0;

    int SmallCount => FreeOfferCount + Small.Count;

    /// <summary>True if one row holds all small cards: they have the shelf's height for themselves.</summary>
    public bool IsTall => SmallCount <= MaxColumns;

    public int ColumnCount => IsTall ? SmallCount : Math.Max(MaxColumns, (SmallCount + 1) / 2);

    /// <summary>An offer that runs out is large; else the best pack that the player can still buy.</summary>
    public static ShelfPlan Create(List<ContentBundleStaticData> goods, bool hasFreeEnergy)
    {
        var large = goods.Find(OfferTime.UpdateAndCheckRunning) ?? goods.FindLast(bundle => !bundle.isBundleAlreadyPurchase) ?? goods[^1];
        return new(large, goods.FindAll(bundle => bundle != large), hasFreeEnergy);
    }
}
