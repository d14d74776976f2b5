namespace Kestrova;

/// <summary>A weapon of the catalogue.</summary>
public sealed partial class WeaponStaticData : GearStaticData<WeaponStatType>
{
    /// <summary>The class of a weapon.</summary>
    public enum WeaponType { None, Cannon, Rocket, Missile, Bomb, Special, Count }

    public Kestrova.WeaponType weaponPKAsEnum;
    public WeaponType type;

    /// <summary>The slot that it fits.</summary>
    public ESlotType weaponSlotType;

    public string spriteName = "";
    public string weaponTextureName = "";

    /// <summary>The path of its template.</summary>
    public string resourceName = "";

    /// <summary>The stat whose levels name the template of the explosion.</summary>
    public WeaponStatType explosionPrefabStat;

    public int strengthVsInfantry;
    public int strengthVsVehicles;
    public int strengthVsTanks;

    /// <summary>A factor: screens show the damage multiplied by it.</summary>
    public int BonusDamage = 1;

    /// <summary>What a shot adds to the noise that calls the infected.</summary>
    public float noisevalue;

    protected override string RecordIdPrefix => "weapon_";

    public override void SetUpJsonData(RudidGameData data)
    {
        var row = (WeaponStaticJsonData)data;
        HVAID = row.HVAID;
        SetUp(row, row.GameMode, row.PuchaseCategory, row.attributes);
        weaponPKAsEnum = Utility.ParseEnum(Kestrova.WeaponType.None, pk);
        spriteName = row.sprite_name;
        resourceName = row.resource_name;
        weaponTextureName = $"graphic_{pk}";
        nameKey = $"Weapon_{pk}";
        descriptionKey = $"Weapon_Description_{pk}";
        type = RudidGameData.ParseEnum<WeaponType>(row.type);
        weaponSlotType = Utility.ParseEnum(ESlotType.NotAvailable, row.type);
        explosionPrefabStat = RudidGameData.ParseEnumOrDefault<WeaponStatType>(row.explosion_prefab_stat);
        strengthVsInfantry = row.strength_vs_infantry;
        strengthVsVehicles = row.strength_vs_vehicles;
        strengthVsTanks = row.strength_vs_tanks;
        BonusDamage = row.BonusDamage;
        noisevalue = row.noisevalue;
        minTier = row.minTier;
        maxTier = row.maxTier;
    }

    public override bool IsOwned => PersistentDataManager.IsWeaponUnlocked(pk);
    public override int CurrentUpgradeLevel => this.WeaponData?.upgradeLevel ?? -1;

    public override bool IsMaxOut => this.WeaponData?.IsMaxOut == true;
    public override string TextureName => weaponTextureName + (IsMaxOut ? "_Maxout" : "");
    public override string GetAssetsPath => $"Weapon/{pk}{(IsMaxOut ? "_Maxout" : "")}";

    /// <summary>Whether the weapon's third attribute is a kill shot. Nothing calls this method.</summary>
    public bool IsKillShotEnabled() => attributesList.ElementAtOrDefault(2)?.spriteName.Contains("killshot") == true;
}
