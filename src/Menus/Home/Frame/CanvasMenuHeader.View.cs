using HVPlugins.AdMediation;

namespace Kestrova;

partial class CanvasMenuHeader
{
    SceneObject player = null!;
    SceneObject titleRow = null!;
    SceneObject m_TOPRight = null!;
    Text title = null!;
    Text name = null!;
    Text points = null!;
    Text energyTimer = null!;
    RankBadge rank = null!;
    Bar progress = null!;
    readonly Button[] counters = new Button[currencies.Length];
    Button energyButton = null!;
    Button inbox = null!;
    Button settings = null!;
    Badge inboxCount = null!;

    public static void Build(SceneObject o)
    {
        var header = o.Header();
        header.Owner.Add<CanvasMenuHeader>(menuHeader =>
        {
            menuHeader.BuildTitle(header.Start);
            menuHeader.BuildPlayer(header.Start);
            menuHeader.m_TOPRight = header.End;
            menuHeader.BuildPurse(header.End);
            menuHeader.BuildButtons(header.End);
        });
    }

    void BuildTitle(SceneObject o)
    {
        titleRow = o.Row(28).Named("Place");
        var backButton = titleRow.Button("", "back").Named("Back").Size(64, 64);
        backButton.NeverTakesFocusFirst = true;
        backButton.Clicked = BackButtonUIConstants;
        title = titleRow.Text("", Font.ScreenTitle).Named("Title");
    }

    void BuildPlayer(SceneObject o)
    {
        player = o.Row(28).Named("Player");
        player.EmptyButton("Profile", ButtonKind.Bare).IgnoreLayout().Fill(-12).Clicked = () => RUDID_PanelManager.GoToState(ProfileScreen.Name);
        rank = player.Rank("");
        var about = player.Column(2, Align.Start);
        name = about.Text("", Font.Emphasis).Named("Name");
        var line = about.Row(14);
        var frame = line.Box("Experience").Size(244, 17);   // without it, an empty bar couldn't be seen on the dark header
        frame.Plate(PlateKind.Plain, Look.Line).Fill();
        progress = frame.Bar(BarKind.Progress, 0).Fill(1.5f);
        points = line.Text("", Font.Small, Look.SecondaryText).Named("Points");
    }

    void BuildPurse(SceneObject o)
    {
        eTabPanel[] tabs = [eTabPanel.COIN, eTabPanel.GOLD, eTabPanel.BATTLE_TOKEN, eTabPanel.TICKETS];
        for (var i = 0; i < currencies.Length; i++)
            counters[i] = AddCounter(o, Utility.GetCurrencySprite(currencies[i]), tabs[i]);

        energyButton = AddCounter(o, "energy", eTabPanel.ENERGY);
        energyTimer = o.Text("", Font.Small, Look.SecondaryText).Named("EnergyTimer");
    }

    /// <summary>Adds a counter. A click on it opens the shop.</summary>
    static Button AddCounter(SceneObject o, string icon, eTabPanel tab)
    {
        var counter = o.Counter(icon, "");
        counter.Clicked = () =>
        {
            D_Panel_Store.StoreBtnClick = tab switch   // for analytics
            {
                eTabPanel.COIN => HVENUM.CashBtn,
                eTabPanel.GOLD => HVENUM.GoldBtn,
                eTabPanel.ENERGY => HVENUM.EnergyBnt,
                _ => HVENUM.PopUp,
            };
            D_Panel_Store.Open(tab);
        };
        return counter;
    }

    void BuildButtons(SceneObject o)
    {
        if (AdMediationManager.IsVideoAdAvailable(FreeRewardName))
        {
            var watchButton = AddButton("gift", "Label_WatchClip", HUDFreeReward);
            var currencyIcon = watchButton.Owner.Box("Pays").Right(2).Bottom(2).Size(30, 30);
            currencyIcon.Add<HudFreeReward_UGUI>();
        }

        inbox = AddButton("inbox", "Label_Inbox", OpenInbox);
        inboxCount = inbox.Owner.Badge("");
        settings = AddButton("settings", "Label_Options", () => RUDID_PanelManager.GoToState(D_Panel_Options.Name));

        Button AddButton(string icon, string tip, Action open)
        {
            var button = o.Button("", icon).Size(64, 64);
            button.Tip = tip;
            button.Clicked = open;
            return button;
        }
    }
}
