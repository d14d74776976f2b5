namespace Kestrova;

[Templates]
partial class D_Panel_BonusGift
{
    static readonly Template view = new(RUDID_PanelManager.Templates + "BonusGiftPopup_UGUI", o =>
    {
        var it = o.Add<D_Panel_BonusGift>();
        o.Add<BackKeyHold>();
        var panel = o.Popup("Label_BonusGift");
        panel.Paragraph("Label_BonusGiftDesc");
        panel.Price(Utility.GetCurrencySprite(gift.Value.CType), Utility.Amount(gift.Value.getValue), Font.PanelTitle);
        var answers = panel.Answers();
        answers.Button("Label_NotNow", key: Key.Escape).Clicked += () => it.ExitPanel();
        answers.Button("Label_Watch", "play", ButtonKind.Main, Key.Enter).Grow().Clicked += () => it.ExitPanel("1");
    });
}
