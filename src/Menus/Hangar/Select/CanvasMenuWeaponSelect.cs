namespace Kestrova;

/// <summary>A plain view of a weapon and its numbers, for those who tune them.</summary>
public sealed class CanvasMenuWeaponSelect : CanvasMenuSelect
{
    protected override Key ReloadModelKey => Key.A;   // pressed to show the weapon again
    protected override string ModelName => nameof(WeaponType.Cannon_K4C3);

    protected override void Load(string name)
    {
        RudidWeaponManager.OnSetUnitEvent.Raise(ModelType.Weapon, name);   // shows the weapon's model
        if (StaticDataFinder.GetWeapon(name) is { } weapon)
            MessageManagerScript.OnWeaponSelectionSwitch(weapon.weaponPKAsEnum, weapon);
    }
}
