namespace Kestrova;

/// <summary>Shows how much money the player has just been given.</summary>
[Templates]
public sealed class D_Panel_SimpleOkCashPopup : Q_Panel
{
    sealed record Gift(string Title, string Body, int Amount, CurrencyType Currency);

    static readonly Popup<Gift> popup = new("SimpleOkCashPopup_UGUI", (o, gift) =>
    {
        var dialog = o.Add<D_Panel_SimpleOkCashPopup>();
        var panel = o.Popup(gift.Title, 560);
        panel.Paragraph(gift.Body, Look.Text);
        panel.Price(Utility.GetCurrencySprite(gift.Currency), Utility.FormatAmount(gift.Amount), Font.Title);
        panel.Answers().Button("Label_Continue", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked = dialog.OnClose;
    });

    /// <summary>What the next popup shows. Set it before opening one by name.</summary>
    public static void SetInformation(string title, string body, int amount, CurrencyType currency) => popup.Next = new(title, body, amount, currency);
}
