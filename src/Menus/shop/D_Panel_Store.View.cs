namespace Kestrova;

[Templates]
partial class D_Panel_Store
{
    static readonly (eTabPanel Tab, ContentBundleType Type, string Name, string Icon)[] kinds =
    [
        (eTabPanel.BUNDLE, ContentBundleType.Bundle, "Label_Bundles", "gift"),
        (eTabPanel.COIN, ContentBundleType.Standard, "Label_Cash", "cash"),
        (eTabPanel.GOLD, ContentBundleType.Premium, "Label_Gold", "gold"),
        (eTabPanel.BATTLE_TOKEN, ContentBundleType.BattleTokens, "Label_BattelTokens", "token"),
        (eTabPanel.TICKETS, ContentBundleType.Tickets, "Label_tickets", "ticket"),
        (eTabPanel.ENERGY, ContentBundleType.EnergyPack, "Label_Energy", "energy"),
    ];

    SceneObject page = null!;
    SceneObject? cards;
    Choice tabs = null!;
    eTabPanel[] open = [];

    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var it = o.Add<D_Panel_Store>(s => s.Title = "Label_Shop");
        o.Screen();
        o.Shade(Look.Void.Alpha(.84f), Look.Void.Alpha(.94f)).Fill();
        it.page = o.Page();
        var tabs = it.page.Tabs().At(Look.Margin, 120);
        it.tabs = tabs.Get<Choice>()!;
        var open = Array.FindAll(kinds, kind => IAPStoreManagerScript.Bundles(kind.Type).Count > 0);
        it.open = Array.ConvertAll(open, kind => kind.Tab);
        foreach (var (i, (tab, _, name, icon)) in open.Index())
        {
            var button = tabs.Tab(name, icon);
            (button.Key, button.Clicked) = (Key.Digit1 + i, () =>
            {
                ActiveTabString = tab;
                it.Show();
            });
        }
    });

    void Show()
    {
        if (!open.Contains(ActiveTabString))
            ActiveTabString = open.FirstOrDefault();
        tabs.Chosen = open.IndexOf(ActiveTabString);
        cards?.DestroyNow();
        cards = page.Grid(IAPButtonScript.Width, IAPButtonScript.Height, Look.Gap, columns: 5).Left(Look.Margin).Top(216).Named("Cards");
        var bundles = IAPStoreManagerScript.Bundles(Array.Find(kinds, kind => kind.Tab == ActiveTabString).Type);
        foreach (var (i, bundle) in bundles.OrderBy(bundle => bundle.orderID).Index())
            IAPButtonScript.Build(cards, bundle, i);
    }
}
