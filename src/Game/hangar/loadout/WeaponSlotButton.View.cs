/*
 * Builds a slot's tile and draws its state. Build makes the parts and ties the click to
 * onSlotBtnClick; Init then works out the weapon and calls Show. A slot is filled, empty or not
 * available, and Show sets every part for each case, so a tile can be used again for another
 * drone. Init must run before Show, which reads the drone and weapon it stores.
 */
namespace Kestrova;

partial class WeaponSlotButton
{
    const float Faint = .35f;

    LatePicture picture = null!;
    Image icon = null!, overlay = null!;
    Text name = null!, rating = null!;
    Button button = null!;

    public static WeaponSlotButton Build(SceneObject row, int index)
    {
        var tile = row.Tile($"Slot{index + 1}", ButtonKind.Slot);
        return tile.Owner.Add<WeaponSlotButton>(it =>
        {
            (it.m_SlotIndex, it.button, tile.Clicked) = (index, tile, it.onSlotBtnClick);
            it.picture = tile.Owner.LatePicture().Left(8).Top(30).Right(8).Height(86);
            it.icon = tile.Owner.Icon("cannon", 26, Look.Text2).At(12, 12);
            it.overlay = tile.Owner.Icon("lock", 34, Look.Text2).Top(54);
            it.name = tile.Owner.Text("", new(20, Weight.SemiBold)).Left(12).Right(8).Bottom(36);
            it.rating = tile.Owner.Text("", Font.Small, Look.Text2).Left(12).Right(8).Bottom(8);
        });
    }

    public bool IsChosen { set => button.IsChosen = value; }

    /// The drone's level that opens it.
    string OpensAt => LocalizationPlatform.GetTranslatedText("Label_LevelNumber").Fill($"{1 + selectedRudidData.LevelWiseStatsUpgrade
        .Where(level => level.Key > selectedRudidData.CurrentUpgradeLevel && level.Value.Contains(ERudidStatType.WeaponSlots))
        .Select(level => level.Key).DefaultIfEmpty().Min()}");

    /// An empty slot shows faintly what could be in it, one that is missing a lock.
    void Show(bool isFilled)
    {
        // A locked slot has no kind of its own yet, so it shows no icon.
        icon.Icon = weaponSlotName == ESlotType.Locked ? null : Utility.GetSpriteType(weaponSlotName);
        overlay.Owner.Active = !IsAvailable;
        // Init stores the carried weapon or else the first that fits, so an empty slot can have a
        // picture too. It is missing only when no weapon fits.
        picture.Owner.Active = equipedWeaponData != null;
        picture.Path = equipedWeaponData?.Picture() ?? "";
        picture.Shade = isFilled ? 1 : Faint;
        // Below, an empty slot says so, and one that isn't available names its kind. A locked one
        // adds OpensAt: at level 2, with slots gained at 2, 5 and 8, the smallest above 2 is 5,
        // shown as 6 because levels count from 0.
        name.Colour = isFilled ? Look.Text : Look.Text2;
        (name.Value, rating.Value) = isFilled ? (equipedWeaponData!.nameKey, equipedWeaponData.Rating())
            : IsAvailable ? ("Label_EmptySlot", "")
            : (Kind, weaponSlotName == ESlotType.Locked ? OpensAt : "Label_NoSlot");
        button.Tip = isFilled ? equipedWeaponData!.Tiers() : null;
    }
}
