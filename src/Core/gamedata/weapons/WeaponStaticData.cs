namespace Kestrova;

/// A weapon of the catalogue.
public sealed partial class WeaponStaticData : GearStaticData<WeaponStatType>
{
    /// The class of a weapon.
    public enum WeaponType { None, Cannon, Rocket, Missile, Bomb, Special, Count }

    public Kestrova.WeaponType weaponPKAsEnum;
    public WeaponType type;

    /// The slot that it fits.
    public ESlotType weaponSlotType;

    public string spriteName = "", weaponTextureName = "";

    /// The path of its template.
    public string resourceName = "";

    /// The stat whose levels name the template of the explosion.
    public WeaponStatType explosionPrefabStat;

    public int strengthVsInfantry, strengthVsVehicles, strengthVsTanks;

    /// Factor on the damage that screens show.
    public int BonusDamage = 1;

    /// What a shot adds to the noise that calls the infected.
    public float noisevalue;

    protected override string ClientIdPrefix => "weapon_";

    public override void SetUpJsonData(RudidGameData data)
    {
        var row = (WeaponStaticJsonData)data;
        HVAID = row.HVAID;
        SetUp(row, row.GameMode, row.PuchaseCategory, row.attributes);
        weaponPKAsEnum = Utility.ParseEnum(Kestrova.WeaponType.None, pk);
        (spriteName, resourceName, weaponTextureName) = (row.sprite_name, row.resource_name, $"graphic_{pk}");
        (nameKey, descriptionKey) = ($"Weapon_{pk}", $"Weapon_Description_{pk}");
        type = RudidGameData.Named<WeaponType>(row.type);
        weaponSlotType = Utility.ParseEnum(ESlotType.NotAvailable, row.type);
        explosionPrefabStat = RudidGameData.NamedOrNone<WeaponStatType>(row.explosion_prefab_stat);
        strengthVsInfantry = row.strength_vs_infantry;
        strengthVsVehicles = row.strength_vs_vehicles;
        strengthVsTanks = row.strength_vs_tanks;
        (BonusDamage, noisevalue, minTier, maxTier) = (row.BonusDamage, row.noisevalue, row.minTier, row.maxTier);
    }

    public override bool IsOwned => PersistentDataManager.IsWeaponUnlocked(pk);
    public override int CurrentUpgradeLevel => this.WeaponData?.upgradeLevel ?? -1;

    public override bool IsMaxOut => this.WeaponData?.IsMaxOut == true;
    public override string TextureName => weaponTextureName + (IsMaxOut ? "_Maxout" : "");
    public override string GetAssetsPath => $"Weapon/{pk}{(IsMaxOut ? "_Maxout" : "")}";

    public bool IsKillShotEnabled() => attributesList.ElementAtOrDefault(2)?.spriteName.Contains("killshot") == true;
}
