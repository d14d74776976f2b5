namespace Kestrova;

/// <summary>Tells about a drone, and what it carries.</summary>
[InitializedAtStart]
public sealed class RudidInfoPanel : PopUpBase
{
    sealed record Inputs(RudidStaticData Drone, bool ClosesWithBackKey);

    static readonly Popup<Inputs> popup = new("RudidInfoPopUp", (o, inputs) =>
    {
        var dialog = o.Add<RudidInfoPanel>(p => p.IsBackPerform = inputs.ClosesWithBackKey);
        var drone = inputs.Drone;
        var panel = o.Popup(drone.nameKey, 1080, close: () => dialog.OnExit());
        panel.ColumnBesidePicture(drone).Paragraph(drone.descriptionKey, Look.PrimaryText);
        var loadout = panel.Row(12, Align.Stretch).Even().Named("Loadout");
        for (var slot = 0; slot < PersistentDataManager.rudidSoltCount; slot++)
            if (drone.SlotTypeAtLastLevel(slot) != ESlotType.NotAvailable)
                HomeWeaponData.Build(loadout).OnInitialize(
                    StaticDataFinder.GetWeapon($"{PersistentDataManager.GetWeaponInSlot(drone.pk, slot)}"),
                    PersistentDataManager.GetWeaponSlotType(drone, slot));

        panel.Answers().Button("Label_Close", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked = () => dialog.OnExit();
    });

    public static void Open(RudidStaticData drone, bool closesWithBackKey) => popup.Open(new(drone, closesWithBackKey));
}
