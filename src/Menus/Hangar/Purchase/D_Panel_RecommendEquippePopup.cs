/*
 * Asks the player to confirm a switch to another drone, and leaves the switch itself to the
 * caller's action. Open hands over the drone and that action, which the builder stores in the
 * dialog for its buttons. Only Confirm runs the action; closing, declining or leaving for the
 * hangar drops it, so a caller can't count on an answer.
 */
namespace Kestrova;

/// <summary>Offers to fly another drone of the player, which has the slot for an advised weapon.</summary>
[InitializedAtStart]
public sealed class D_Panel_RecommendEquippePopup : Q_Panel
{
    sealed record Inputs(RudidStaticData Drone, Action Confirmed);

    static readonly Popup<Inputs> popup = new("RecommendEquippePopup_UGUI", (o, inputs) =>
    {
        var dialog = o.Add<D_Panel_RecommendEquippePopup>(p => p.inputs = inputs);
        var drone = inputs.Drone;
        var name = LocalizationPlatform.GetTranslatedText(drone.nameKey);
        var panel = o.Popup(LocalizationPlatform.FormatText("Label_SwitchDrone", name), close: dialog.OnClose);
        var words = panel.ColumnBesidePicture(drone);
        words.Paragraph(LocalizationPlatform.FormatText("Label_AdviseOtherDrone", name), Look.PrimaryText);
        words.Row().Button("Label_ToHangar", "hangar", ButtonKind.Quiet, Key.H).Height(56).Clicked = dialog.GoToHangar;
        var answers = panel.Answers();
        answers.Button("Label_NotNow", key: Key.Escape).Clicked = dialog.OnClose;
        answers.Button("Label_Equip", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked = dialog.Confirm;
    });

    Inputs inputs = null!;

    public static void Open(RudidStaticData drone, Action onConfirmed) => popup.Open(new(drone, onConfirmed));

    void Confirm()
    {
        OnClose();
        inputs.Confirmed();
    }

    /// <summary>
    /// Closes the popup before showing the offered drone in the hangar.
    /// </summary>
    void GoToHangar()
    {
        OnClose();
        HangarNavigation.Show(inputs.Drone);
    }
}
