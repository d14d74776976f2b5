/*
 * Builds the repair popup and hands its changing parts to the dialog, whose other half drives
 * them. The inputs are those that Init or ContinueFromReapirPopup left in popup.Next. Price, time
 * and health get their real values only when ShowRepair runs, first from OnStarted and then on
 * each frame.
 */
namespace Kestrova;

[InitializedAtStart]
partial class D_Panel_RudidRepairPopup
{
    static readonly Popup<Inputs> popup = new(Name, (o, inputs) =>
    {
        var dialog = o.Add<D_Panel_RudidRepairPopup>(p => p.inputs = inputs);
        var drone = inputs.Drone;
        // Init carries GoOn over from popup.Next, so without this reset a later popup could start
        // this one's mission. The dialog keeps its own inputs, as the setter replaces the record
        // instead of changing it.
        ContinueFromReapirPopup = null;
        var droneName = LocalizationPlatform.GetTranslatedText(drone?.nameKey ?? "");
        var panel = o.Popup(LocalizationPlatform.FormatText("Label_repairDetailPart1", droneName), 1080, close: dialog.OnClose);
        dialog.closeButton = panel.Find("Close")!;
        dialog.facts = panel.DroneHealthColumn(drone, out dialog.health);
        dialog.time = dialog.facts.IconText("timer", "", colour: Look.PrimaryText).Named("Time");
        dialog.facts.Paragraph("label_premiumBenefitApplied");
        dialog.price = dialog.facts.Cost(Currency, 0);

        var answers = panel.Answers();
        dialog.answers = answers;
        if (inputs.IsDailyMission || inputs.IsLiveEvent)
            answers.Button("Label_FlyAnyway").Clicked += dialog.FlyAnyway;
        else
            answers.Button("Label_NotNow", key: Key.Escape).Clicked += dialog.OnClose;

        // Stays hidden until ShowRepair finds an ad available.
        dialog.videoButton = answers.Button("Label_WatchClip", "play").Hidden();
        dialog.videoButton.Clicked += dialog.WatchVideoAd;
        dialog.payButton = answers.Button("Label_Repair", "repair", ButtonKind.Main, Key.Enter).Grow();
        dialog.payButton.Clicked += dialog.Pay;
    }, new());
}
