namespace Kestrova;

/// Offers to fly another drone of the player, which has the slot for an advised weapon.
[Templates]
public sealed class D_Panel_RecommendEquippePopup : Q_Panel
{
    const string Name = "RecommendEquippePopup_UGUI";

    sealed class Request
    {
        public RudidStaticData? Drone;
        public Action? Confirmed;
    }

    static readonly PerGame<Request> request = new();

    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var (it, drone) = (o.Add<D_Panel_RecommendEquippePopup>(), request.Value.Drone!);
        var name = LocalizationPlatform.GetTranslatedText(drone.nameKey);
        var panel = o.Popup(LocalizationPlatform.GetTranslatedText("Label_SwitchDrone").Fill(name), close: it.OnClose);
        var words = panel.GearAndWords(drone);
        words.Paragraph(LocalizationPlatform.GetTranslatedText("Label_AdviseOtherDrone").Fill(name), Look.Text);
        words.Row().Button("Label_ToHangar", "hangar", ButtonKind.Quiet, Key.H).Height(56).Clicked = it.GoToHangar;
        var answers = panel.Answers();
        answers.Button("Label_NotNow", key: Key.Escape).Clicked = it.OnClose;
        answers.Button("Label_Equip", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked = it.Confirm;
    });

    public static void Open(RudidStaticData drone, Action confirmed)
    {
        (request.Value.Drone, request.Value.Confirmed) = (drone, confirmed);
        RUDID_PanelManager.ActivatePopUp(Name);
    }

    void Confirm()
    {
        OnClose();
        request.Value.Confirmed?.Invoke();
    }

    void GoToHangar()
    {
        OnClose();
        GearPlace.Show(request.Value.Drone!);
    }
}
