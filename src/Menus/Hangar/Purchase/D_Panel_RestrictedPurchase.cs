namespace Kestrova;

/// <summary>Sells a drone or a weapon at a higher price before its tier or rank is reached, and says when the plain price begins.</summary>
[InitializedAtStart]
public sealed class D_Panel_RestrictedPurchase : Q_Panel
{
    sealed record Inputs(GearStaticData Gear, Action<CurrencyType, bool> Answer);

    static readonly Popup<Inputs> popup = new("RestrictedPurchasePopup_UGUI", (o, inputs) =>
    {
        var dialog = o.Add<D_Panel_RestrictedPurchase>(p => p.answer = inputs.Answer);
        var gear = inputs.Gear;
        var panel = o.Popup(gear.FormatHeading(), PurchaseControls.WidthFor(gear.price), close: dialog.OnClose);
        var words = panel.ColumnBesidePicture(gear);
        words.Paragraph(gear.IsTierLocked ? "Tier_wepaon_import_message_part1" : "Level_wepaon_import_message_part1", Look.PrimaryText);
        words.Text(gear.IsTierLocked ? PersistentDataManager.GetTierName(gear.T_Unlock)
            : LocalizationPlatform.FormatText("Label_RankNumber", $"{gear.L_Unlock}"), Font.PanelTitle, Look.Amber);
        words.Paragraph("Tier_wepaon_import_message_part2", Look.PrimaryText);
        words.Costs(gear.GetLockPrice());
        panel.AddPriceButtons(gear.GetLockPrice(), "Label_Unlock", dialog.OnClose, dialog.BuyWith);
    });

    Action<CurrencyType, bool> answer = null!;

    /// <summary>Opens the popup. <paramref name="answer"/> gets the chosen currency, and true, since the gear costs more than its plain price.</summary>
    public static void Open(GearStaticData gear, Action<CurrencyType, bool> answer) => popup.Open(new(gear, answer));

    void BuyWith(CurrencyType currency)
    {
        OnClose();
        answer(currency, true);
    }
}
