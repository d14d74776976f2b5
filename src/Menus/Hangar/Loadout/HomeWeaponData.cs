namespace Kestrova;

/// <summary>A small card of a drone's loadout: the weapon in a slot, an empty slot, or one that isn't there yet.</summary>
public sealed class HomeWeaponData : Component
{
    Image sign = null!;
    LatePicture WeaponTexture = null!;
    Text weaponName = null!;
    Text weaponType = null!;

    public static HomeWeaponData Build(SceneObject row)
    {
        var card = row.Box("WeaponCard").Height(176);
        card.Add<Plate>(p => p.Kind = PlateKind.Field);
        return card.Add<HomeWeaponData>(weaponCard =>
        {
            weaponCard.sign = card.Icon("lock", 34, Look.MutedText).Top(40);
            weaponCard.WeaponTexture = card.LatePicture().Left(8).Right(8).Top(10).Height(84);
            var words = card.Column(4).Left(12).Right(8).Top(104);
            weaponCard.weaponName = words.Text("", new(20, Weight.SemiBold));
            weaponCard.weaponType = words.Text("", Font.Small, Look.SecondaryText);
            weaponCard.weaponType.Wraps = true;
        });
    }

    public void OnInitialize(WeaponStaticData? _weapon, ESlotType _slot)
    {
        var isAvailable = _slot.IsOpen();
        var weapon = isAvailable ? _weapon : null;
        sign.Owner.Active = weapon is null;
        sign.Icon = isAvailable ? Utility.GetSpriteType(_slot) : "lock";
        WeaponTexture.Path = weapon?.GetPicturePath() ?? "";
        weaponName.Value = _slot switch
        {
            ESlotType.Locked => "Label_Locked",
            ESlotType.NotAvailable => "Label_NoSlot",
            _ => weapon?.nameKey ?? "Label_EmptySlot",
        };
        var kind = weapon is null ? $"Label_{_slot}" : $"Label_{weapon.type}";
        weaponType.Value = isAvailable ? kind : "";
    }
}
