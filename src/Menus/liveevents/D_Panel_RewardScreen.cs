namespace Kestrova;

/// <summary>The prizes of an event or a season.</summary>
[Templates]
public sealed class D_Panel_RewardScreen : Q_Panel
{
    public const string Name = "RewardScreen_UGUI";

    const float Width = 860;
    const float MostHeight = 600;

    static readonly Popup<EventData> popup = new(Name, (o, about) =>
    {
        var it = o.Add<D_Panel_RewardScreen>();
        var panel = o.Popup("Event_Prizes", Width);
        panel.Paragraph("Event_PaidAtEnd");
        var prizes = panel.List();
        prizes.Scroll().MostHeight = MostHeight;
        PrizeList.Build(prizes, about);
        panel.Answers().Button("Label_Back", key: Key.Escape).Clicked = it.OnClose;
    });

    public static void Open(EventData of)
    {
        if (!D_Panel_LiveEventScreen.IsOffline())
            popup.Open(of);
    }
}
