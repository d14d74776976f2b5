namespace Kestrova;

/// <summary>Offers a gift for watching a video.</summary>
[InitializedAtStart]
public sealed class D_Panel_BonusGift : Q_Panel
{
    public const string Name = "BonusGiftPopup_UGUI";
    public const string VideoName = "Bonus_gift";

    static readonly Popup<Currency> popup = new(Name, (o, gift) =>
    {
        var dialog = o.Add<D_Panel_BonusGift>(p => p.gift = gift);
        o.Add<BackKeyCapture>();
        var panel = o.Popup("Label_BonusGift");
        panel.Paragraph("Label_BonusGiftDesc");
        panel.IconAmount(Utility.GetCurrencySprite(gift.CType), Utility.FormatAmount(gift.getValue), Font.PanelTitle);
        var answers = panel.Answers();
        answers.Button("Label_NotNow", key: Key.Escape).Clicked += () => dialog.ExitPanel();
        answers.Button("Label_Watch", "play", ButtonKind.Main, Key.Enter).Grow().Clicked += () => dialog.ExitPanel(YesAnswer);
    });

    Currency gift = null!;

    /// <summary>Sets the gift that the next popup offers.</summary>
    public static void SetPopUpInformation(int inCash, CurrencyType inType) => popup.Next = new(inType, inCash);

    protected override void OnFrame()
    {
        if (Keys.TakePress(Key.Escape))
            ExitPanel();
    }

    public override void ExitPanel(params string[] parameters)
    {
        if (parameters is [YesAnswer, ..])
            IronSourceRewardVedio(VideoName, gift.CType, gift.getValue);   // pays the gift after a video

        CallFunction(PanelFunctions.DeactivatePopUp, RUDID_PanelManager.LoadingOverlayName);
        RUDID_PanelManager.DeactivatePopUp(Owner);
    }
}
