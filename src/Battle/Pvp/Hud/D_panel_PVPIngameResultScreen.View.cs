namespace Kestrova;

[InitializedAtStart]
partial class D_panel_PVPIngameResultScreen
{
    const float SideMargin = 96;
    const float Width = 1100;

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + "PVPIngameResultScreen_UGUI", o =>
    {
        var screen = o.Add<D_panel_PVPIngameResultScreen>();
        o.Screen();
        o.Box("Backdrop").Fill().Add<Backdrop>(b => b.DimOpacity = 0.74f);
        screen.page = o.Box("Page").Size(1920, 1080);
        screen.page.Plate(PlateKind.Plain, Look.Amber).At(SideMargin, 84).Size(8, 128);
        screen.place = screen.page.Text("", Font.Huge).At(SideMargin + 38, 72).Named("Place");
        screen.state = screen.page.Text("Match_Through", new(28, Weight.Medium), Look.SecondaryText).At(SideMargin + 40, 174).Named("State");
        var clock = screen.page.Row(16).Right(SideMargin).Top(104).Named("Clock");
        clock.Icon("timer", 52);
        screen.m_timerText = clock.Text("", Font.Number);
        screen.cards = screen.page.Panel().At(SideMargin, 264).Width(Width).Column(8).Named("Cards");
    });

    SceneObject page = null!;
    SceneObject cards = null!;
    Text place = null!;
    Text state = null!;
    Text m_timerText = null!;

    void ShowCards()
    {
        foreach (var (index, score) in MultiplayerData.Standings.Index())
        {
            if (!m_listPlayerCard.TryGetValue(score.an, out var card))
            {
                card = AddCard(score.an);
                m_listPlayerCard[score.an] = card;
            }

            var staysBright = bMatchEnd || score.an == MultiplayerData.MyActorNumber;
            card.OnUpdate(index + 1, staysBright);
        }

        var rank = MultiplayerData.GetPlayerRank(MultiplayerData.MyActorNumber);
        place.Value = rank > 0 ? $"Match_Place{rank}" : "";
    }

    D_Panel_PlayerInageInfoCard AddCard(int actorNumber) => cards.Box($"{actorNumber}").Height(D_Panel_PlayerInageInfoCard.Height)
        .Add<D_Panel_PlayerInageInfoCard>(card => card.Init(actorNumber, cards.Children.Count));

    void ShowTime()
    {
        m_timerText.Value = bMatchEnd ? "--" : StaticDataFinder.GetTimeRemainingText(TimeRemaining);
        if (bMatchEnd)
            state.Value = "Match_Over";
    }

    void FadeOut()
    {
        var group = page.GetOrAdd<CanvasGroup>();
        _ = new Tween(this, FadeTime, t => group.Alpha = 1 - t) { Curve = Ease.Linear, RealTime = true };
    }
}
