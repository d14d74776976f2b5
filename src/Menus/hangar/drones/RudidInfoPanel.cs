namespace Kestrova;

/// Tells about a drone, and what it carries.
[Templates]
public sealed class RudidInfoPanel : PopUpBase
{
    const string Name = "RudidInfoPopUp";

    sealed class Request
    {
        public RudidStaticData? Drone;
        public bool WithBackKey;
    }

    static readonly PerGame<Request> request = new();

    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var (it, drone) = (o.Add<RudidInfoPanel>(p => p.IsBackPerform = request.Value.WithBackKey), request.Value.Drone!);
        var panel = o.Popup(drone.nameKey, 1080, close: () => it.OnExit());
        panel.GearAndWords(drone).Paragraph(drone.descriptionKey, Look.Text);
        var carries = panel.Row(12, Align.Stretch).Even().Named("Loadout");
        for (var slot = 0; slot < PersistentDataManager.rudidSoltCount; slot++)
            if (drone.LastSlotType(slot) != ESlotType.NotAvailable)
                HomeWeaponData.Build(carries).OnInitialize(
                    StaticDataFinder.GetWeapon($"{PersistentDataManager.GetWeaponInSlot(drone.pk, slot)}"),
                    PersistentDataManager.GetWeaponSlotType(drone, slot));
        panel.Answers().Button("Label_Close", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked = () => it.OnExit();
    });

    public static void Open(RudidStaticData drone, bool isBackPerform)
    {
        (request.Value.Drone, request.Value.WithBackKey) = (drone, isBackPerform);
        RUDID_PanelManager.ActivatePopUp(Name);
    }
}
