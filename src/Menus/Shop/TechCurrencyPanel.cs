namespace Kestrova;

/// <summary>Nothing in the game uses this. A shelf for packs of one more currency, which the shop doesn't have.</summary>
public sealed class TechCurrencyPanel : Component
{
    readonly List<IStoreCard> cards = [];
    IReadOnlyList<ContentBundleStaticData> bundles = [];
    List<BundleSnapshot> shownBundles = [];
    SceneObject? row;

    public static TechCurrencyPanel Build(SceneObject parent, params IReadOnlyList<ContentBundleStaticData> bundles) =>
        parent.Add<TechCurrencyPanel>(panel => panel.bundles = bundles);

    protected override void OnStarted()
    {
        Listen(MessageManagerScript.ContentBundleStaticDataRefreshList, OnRefresh);
        Listen(MessageManagerScript.OnCurrencyAdjust, OnRefresh);
        PopulateItem();
        OnStoreVisible();
    }

    void PopulateItem()
    {
        row?.DestroyNow();
        cards.Clear();
        shownBundles = [.. bundles.Select(BundleSnapshot.FromBundle)];
        row = Owner.Box("Packs").Fill();
        var packs = row.Carousel(Look.Gap, snaps: true);
        foreach (var (i, bundle) in bundles.Index())
            cards.Add(IAPButtonScript.Build(packs, bundle, i, isTall: true, OnRefresh));
    }

    /// <summary>Marks the card that the player was led to, or else the one with a timed offer.</summary>
    void OnStoreVisible()
    {
        var selectedCard = cards.Find(card => card.Bundle == D_Panel_Store.SelectedBundle);
        if (selectedCard != null)
            D_Panel_Store.SelectedBundle = null;

        (selectedCard ?? cards.Find(card => OfferTime.UpdateAndCheckRunning(card.Bundle)))?.Highlight();
    }

    /// <summary>Cards are only built anew when they have something else to say.</summary>
    void OnRefresh()
    {
        if (bundles.Select(BundleSnapshot.FromBundle).SequenceEqual(shownBundles))
            cards.ForEach(card => card.Refresh());
        else
            PopulateItem();
    }
}
