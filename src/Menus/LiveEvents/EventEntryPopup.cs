namespace Kestrova;

/// <summary>Asks for the entry of an event.</summary>
[Templates]
public sealed class EventEntryPopup : Q_Panel
{
    public const string Name = "EventEntryPopup_UGUI";

    sealed record Inputs(EventData Event, Action Pay);

    static readonly Popup<Inputs> popup = new(Name, (o, content) =>
    {
        var dialog = o.Add<EventEntryPopup>();
        var panel = o.Popup(content.Event.Name);
        panel.Paragraph("Event_Pay_Body", Look.Text);
        var currency = content.Event.modeData.CurrencyType;
        var cost = content.Event.modeData.Cost;
        panel.Cost(currency, cost);
        var answers = panel.Answers();
        answers.Button("Label_NotNow", key: Key.Escape).Clicked = dialog.OnClose;
        var pay = answers.Button("Label_Start", kind: ButtonKind.Main, key: Key.Enter).Named("Pay").Grow();
        pay.Price = (Utility.GetCurrencySprite(currency), Utility.FormatAmount(cost));
        pay.Clicked = () =>
        {
            dialog.OnClose();
            content.Pay();
        };
    });

    public static void Open(EventData liveEvent, Action pay) => popup.Open(new(liveEvent, pay));
}
