namespace Kestrova;

[InitializedAtStart]
partial class D_Panel_Store
{
    const float TabsTop = 120;
    const float ShelfTop = 216;

    /// <summary>Room for the brackets that mark the focused card, around the outermost cards.</summary>
    const float FocusMargin = 16;

    /// <summary>Units of energy for watching a video ad.</summary>
    const int FreeEnergy = 1;

    sealed record Kind(eTabPanel Tab, string Name, string Icon, params ContentBundleType[] Types)
    {
        /// <summary>
        /// The kind's bundles in their order, owned ones last. Bundles that can't lead the shelf are left out until one comes that can.
        /// </summary>
        public List<ContentBundleStaticData> Goods =>
        [
            .. Types.SelectMany(IAPStoreManagerScript.UpdateAndGetBundles)
                .Where(bundle => bundle.type != ContentBundleType.StarterPack || (OfferTime.UpdateAndCheckRunning(bundle) && bundle.IsVaild()))
                .OrderBy(bundle => bundle.isBundleAlreadyPurchase).ThenBy(bundle => bundle.orderID)
                .SkipWhile(bundle => !CanLeadShelf(bundle)),
        ];

        /// <summary>False for packs of upgrades, unless they have a discount without being a timed offer.</summary>
        static bool CanLeadShelf(ContentBundleStaticData bundle) =>
            bundle.subType != ContentBundleSubType.MaxOut || bundle is { IsOnDiscount: true, IsStoreOffer: false };
    }

    static readonly Kind[] kinds =
    [
        new(eTabPanel.BUNDLE, "Label_Bundles", "gift", ContentBundleType.Bundle, ContentBundleType.StarterPack),
        new(eTabPanel.COIN, "Label_Cash", "cash", ContentBundleType.Standard),
        new(eTabPanel.GOLD, "Label_Gold", "gold", ContentBundleType.Premium),
        new(eTabPanel.BATTLE_TOKEN, "Label_BattelTokens", "token", ContentBundleType.BattleTokens),
        new(eTabPanel.TICKETS, "Label_tickets", "ticket", ContentBundleType.Tickets),
        new(eTabPanel.ENERGY, "Label_Energy", "energy", ContentBundleType.EnergyPack),
        new(eTabPanel.SUBSCRIPTION, "Label_Subscriptions", "star", ContentBundleType.SubscriptionPacks),
    ];

    SceneObject page = null!;
    SceneObject? shelf;
    RadioGroup tabs = null!;
    Kind[] shownKinds = [];
    List<BundleSnapshot> shownBundles = [];
    readonly List<IStoreCard> cards = [];

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var store = o.Add<D_Panel_Store>(s => s.Title = "Label_Shop");
        o.Screen();
        o.Gradient(Look.NearBlack.Alpha(0.84f), Look.NearBlack.Alpha(0.94f)).Fill();
        store.page = o.Page();
        store.BuildTabs(store.page.Tabs().At(Look.Margin, TabsTop));
        var hasRoom = store.shownKinds.Length < kinds.Length;   // beside the tabs
        var end = store.page.Row(12).Right(Look.Margin).Top(TabsTop);
        var free = end.Button("", "play", ButtonKind.Quiet, Key.F).Named("FreeOffers");
        free.Tip = "Label_FreeOffers";
        free.Clicked = () => RUDID_PanelManager.ActivatePopUp(D_Panel_OfferPopup.Name);
        var code = end.Button(hasRoom ? "Label_CodeButton" : "", hasRoom ? null : "gift", ButtonKind.Quiet, Key.C).Named("Code");
        code.Tip = "Label_Code";
        code.Clicked = () => RUDID_PanelManager.ActivatePopUp(D_Panel_PreRegistrationScreen.Name);
    });

    /// <summary>Adds a tab for each kind that has bundles.</summary>
    void BuildTabs(SceneObject o)
    {
        tabs = o.Get<RadioGroup>()!;
        shownKinds = Array.FindAll(kinds, kind => kind.Goods.Count > 0);
        foreach (var (i, kind) in shownKinds.Index())
        {
            var button = o.Tab(kind.Name, kind.Icon);
            button.Key = Key.Digit1 + i;
            button.Clicked = () =>
            {
                if (ActiveTabString == kind.Tab)   // both are tabs, not texts
                    return;

                ActiveTabString = kind.Tab;
                Show();
            };
        }
    }

    Kind? Chosen => Array.Find(shownKinds, kind => kind.Tab == ActiveTabString) ?? shownKinds.FirstOrDefault();

    /// <summary>Updates the cards. Builds them anew only when other bundles are on sale, or when what a bundle offers has changed.</summary>
    void Refresh()
    {
        if (Chosen is { } kind && !kind.Goods.Select(BundleSnapshot.FromBundle).SequenceEqual(shownBundles))
            Fill(kind);
        else
            cards.ForEach(card => card.Refresh());
    }

    void Show()
    {
        if (Chosen is not { } kind)
            return;

        ActiveTabString = kind.Tab;
        tabs.Chosen = Array.IndexOf(shownKinds, kind);
        foreach (var tab in tabs.Owner.Children)   // on a tab, a hasty Enter does no harm
            tab.Get<Button>()!.TakesFocusFirst = tab.Get<Button>()!.IsChosen;

        SendAnalytics();
        Fill(kind);
        if (cards.Find(card => card.Bundle == SelectedBundle) is { } selectedCard)
            selectedCard.Highlight();

        SelectedBundle = null;
    }

    void Fill(Kind kind)
    {
        var goods = kind.Goods;
        shownBundles = goods.ConvertAll(BundleSnapshot.FromBundle);
        shelf?.DestroyNow();
        cards.Clear();
        shelf = page.Box("Shelf").Left(Look.Margin).Right(Look.Margin).Top(ShelfTop).Bottom(Look.Margin);
        if (ActiveTabString == eTabPanel.SUBSCRIPTION)
        {
            cards.AddRange(SubscriptionBundles.Fill(shelf));
            return;
        }

        Build(shelf, ShelfPlan.Create(goods, kind.Tab == eTabPanel.ENERGY));
    }

    void Build(SceneObject shelf, ShelfPlan plan)
    {
        cards.Add(BundleInfoPage.Build(shelf, plan.Large, Refresh).Left(0).Top(0).Bottom(0).Width(BundleInfoPage.Width));
        var row = shelf.Box("Rest").Left(BundleInfoPage.Width + Look.Gap - FocusMargin).Right(-FocusMargin).Top(-FocusMargin).Bottom(-FocusMargin)
            .Carousel(Look.Gap, snaps: true).Pad(FocusMargin, FocusMargin);
        var columns = Enumerable.Range(0, plan.ColumnCount).Select(_ => row.Column(Look.Gap)).ToList();
        if (plan.HasFreeEnergy)
            FreeOfferItem.Build(columns[0], FREE_OFFER.energy, FreeEnergy, plan.IsTall);

        foreach (var (i, bundle) in plan.Small.Index())
            cards.Add(IAPButtonScript.Build(columns[(i + plan.FreeOfferCount) % columns.Count], bundle, i, plan.IsTall, Refresh));
    }
}
