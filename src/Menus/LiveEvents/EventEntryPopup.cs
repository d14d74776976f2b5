namespace Kestrova;

/// <summary>Asks the player to pay for the entry to an event.</summary>
[InitializedAtStart]
public sealed class EventEntryPopup : Q_Panel
{
    public const string Name = "EventEntryPopup_UGUI";

    sealed record Inputs(EventData Event, Action Pay);

    static readonly Popup<Inputs> popup = new(Name, (o, inputs) =>
    {
        var dialog = o.Add<EventEntryPopup>();
        var panel = o.Popup(inputs.Event.Name);
        panel.Paragraph("Event_Pay_Body", Look.PrimaryText);
        var currency = inputs.Event.modeData.CurrencyType;
        var cost = inputs.Event.modeData.Cost;
        panel.Cost(currency, cost);
        var answers = panel.Answers();
        answers.Button("Label_NotNow", key: Key.Escape).Clicked = dialog.OnClose;
        var payButton = answers.Button("Label_Start", kind: ButtonKind.Main, key: Key.Enter).Named("Pay").Grow();
        payButton.IconAndAmount = (Utility.GetCurrencySprite(currency), Utility.FormatAmount(cost));
        payButton.Clicked = () =>
        {
            dialog.OnClose();
            inputs.Pay();
        };
    });

    public static void Open(EventData liveEvent, Action pay) => popup.Open(new(liveEvent, pay));
}
