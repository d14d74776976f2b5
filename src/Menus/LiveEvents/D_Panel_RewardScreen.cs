namespace Kestrova;

/// <summary>The prizes of an event or a season.</summary>
[InitializedAtStart]
public sealed class D_Panel_RewardScreen : Q_Panel
{
    public const string Name = "RewardScreen_UGUI";

    const float Width = 860;
    const float MaxHeight = 600;

    static readonly Popup<EventData> popup = new(Name, (o, liveEvent) =>
    {
        var dialog = o.Add<D_Panel_RewardScreen>();
        var panel = o.Popup("Event_Prizes", Width);
        panel.Paragraph("Event_PaidAtEnd");
        var prizes = panel.List();
        prizes.Scroll().MaxHeight = MaxHeight;
        PrizeList.Build(prizes, liveEvent);
        panel.Answers().Button("Label_Back", key: Key.Escape).Clicked = dialog.OnClose;
    });

    public static void Open(EventData liveEvent)
    {
        if (!D_Panel_LiveEventScreen.WarnIfOffline())
            popup.Open(liveEvent);
    }
}
