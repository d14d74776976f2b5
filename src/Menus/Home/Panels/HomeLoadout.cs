namespace Kestrova;

/// <summary>The loadout on the home screen: a row for each of the drone's slots. A click opens the hangar.</summary>
sealed class HomeLoadout : Component
{
    readonly List<LatePicture> pictures = [];

    public static void Build(SceneObject o, RudidStaticData drone, Action toHangar) => o.Panel("Label_Loadout").Grow().Add<HomeLoadout>(loadout =>
    {
        var slots = loadout.Owner.Column(8).Grow();
        for (var slot = 0; slot < PersistentDataManager.rudidSoltCount; slot++)
        {
            var kind = PersistentDataManager.GetWeaponSlotType(drone.pk, slot);
            if (kind != ESlotType.NotAvailable)
                loadout.ShowSlot(slots.EmptyButton($"Slot{slot + 1}").Height(0).Grow(), kind,
                    StaticDataFinder.GetWeapon($"{PersistentDataManager.GetWeaponInSlot(drone.pk, slot)}"), toHangar);
        }
    });

    void ShowSlot(Button tile, ESlotType kind, WeaponStaticData? weapon, Action toHangar)
    {
        var isLocked = kind == ESlotType.Locked;
        tile.Clicked = weapon is null ? toHangar : () => HangarNavigation.Show(weapon);
        var row = tile.Owner.Row(16, Align.Stretch).Fill().Pad(16, 4);
        var picture = row.Box("Weapon").Width(150);
        if (weapon is null)
            picture.Icon(isLocked ? "lock" : Utility.GetSpriteType(kind), 40, Look.MutedText);
        else
        {
            pictures.Add(picture.LatePicture(weapon.GetPicturePath()).Fill());
            pictures[^1].On = false;
        }

        var words = row.Column(gap: 0, justify: Align.Centre).Grow();
        var slot = isLocked ? "Label_Locked" : RudidLoadoutStaticData.ConvertSlotTypeToLocalizedKey(kind);
        words.Text(weapon?.nameKey ?? slot, Font.Emphasis, weapon is null ? Look.SecondaryText : Look.PrimaryText);
        if (!isLocked)
            words.Text(weapon?.FormatRating() ?? "Label_EmptySlot", Font.Small, weapon is null ? Look.MutedText : Look.SecondaryText);
    }

    protected override void OnStarted() => After(0.3f, ShowPictures);

    /// <summary>Shows the weapons' pictures. They take a moment each, so the menu comes first.</summary>
    void ShowPictures() => pictures.ForEach(picture => picture.On = true);
}
