namespace Kestrova;

/// The prizes of an event or a season.
[Templates]
public sealed class D_Panel_RewardScreen : Q_Panel
{
    public const string Name = "RewardScreen_UGUI";

    const float Width = 860, MostHeight = 7 * 84;

    static readonly Popup<EventData> popup = new(Name, (o, about) =>
    {
        var it = o.Add<D_Panel_RewardScreen>();
        var panel = o.Popup("Event_Prizes", Width);
        panel.Paragraph("Event_PaidAtEnd");
        PrizeList.Build(panel.Box("Prizes").Height(Math.Min(MostHeight, about.rankRewards.Count * 84)).List(), about);
        panel.Answers().Button("Label_Back", key: Key.Escape).Clicked = it.OnClose;
    });

    public static void Open(EventData of)
    {
        if (!D_Panel_LiveEventScreen.IsOffline())
            popup.Open(of);
    }
}
