namespace Kestrova;

/// <summary>Shows how much money the player has just been given.</summary>
[InitializedAtStart]
public sealed class D_Panel_SimpleOkCashPopup : Q_Panel
{
    sealed record Inputs(string Title, string Body, int Amount, CurrencyType Currency);

    static readonly Popup<Inputs> popup = new("SimpleOkCashPopup_UGUI", (o, inputs) =>
    {
        var dialog = o.Add<D_Panel_SimpleOkCashPopup>();
        var panel = o.Popup(inputs.Title, 560);
        panel.Paragraph(inputs.Body, Look.PrimaryText);
        panel.IconAmount(Utility.GetCurrencySprite(inputs.Currency), Utility.FormatAmount(inputs.Amount), Font.Title);
        panel.Answers().Button("Label_Continue", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked = dialog.OnClose;
    });

    /// <summary>What the next popup shows. Set it before opening one by name.</summary>
    public static void SetInformation(string title, string body, int amount, CurrencyType currency) => popup.Next = new(title, body, amount, currency);
}
