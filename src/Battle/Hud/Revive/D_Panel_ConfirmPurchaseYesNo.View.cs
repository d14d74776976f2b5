/*
 * Builds the repair popup from the values given to SetPurchaseToConfirm, and keeps in the dialog
 * the parts that change later. OnFrame writes the time, ShowRepair locks the answers and fills the
 * health bar, and ShowWarning swaps the answers for the warning. The buttons call Refuse,
 * WatchVideoAd, Pay or Stay, which carry out the choice.
 */
namespace Kestrova;

[InitializedAtStart]
partial class D_Panel_ConfirmPurchaseYesNo
{
    /// <summary>The offer to repair the drone that was shot down.</summary>
    static readonly Popup<Inputs> popup = new(Name, (o, inputs) =>
    {
        var dialog = o.Add<D_Panel_ConfirmPurchaseYesNo>(p => p.inputs = inputs);
        var panel = o.Popup(inputs.Title, 1080);
        dialog.time = panel.IconText("timer", "", Look.Amber, colour: Look.PrimaryText).Named("Time");
        dialog.time.Owner.Parent!.Active = PersistentDataManager.IsMatch;
        var facts = panel.DroneHealthColumn(StaticDataFinder.GetRudid(PersistentDataManager.GetCurrentRudidPK()), out dialog.health);
        facts.Paragraph(inputs.Description, Look.PrimaryText);
        if (inputs.Cost > 0)
            facts.Cost(inputs.Currency, inputs.Cost);

        dialog.answers = panel.Answers();
        // In a match OnFrame takes Escape itself to show a toast, so the button must not react to
        // that key too.
        var refusal = dialog.answers.Button("Label_GiveUp", key: PersistentDataManager.IsMatch ? Key.None : Key.Escape);
        refusal.Clicked += dialog.Refuse;
        if (OffersVideoAd)
            dialog.answers.Button("Label_WatchClip", "play").Clicked += dialog.WatchVideoAd;

        if (inputs.Cost == 0)
            refusal.Grow();
        else
        {
            var pay = dialog.answers.Button("Label_ReviveNow", "repair", ButtonKind.Main, Key.Enter).Grow();
            pay.IconAndAmount = (Utility.GetCurrencySprite(inputs.Currency), Utility.FormatAmount(inputs.Cost));
            pay.IsTooExpensive = !inputs.IsAffordable;
            pay.Clicked += dialog.Pay;
        }

        // Starts hidden, because Refuse takes a visible warning as the sign that the player was
        // already warned, and then answers no.
        dialog.warning = panel.Column(20).Hidden();
        dialog.warning.Paragraph("Label_LeaveMatch", Look.PrimaryText);
        var choice = dialog.warning.Row(20, Align.Stretch).Height(68);
        choice.Button("Label_Leave", kind: ButtonKind.Danger).Clicked += dialog.Refuse;
        choice.Button("Label_Continue", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked += dialog.Stay;
    });
}
