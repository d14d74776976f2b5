namespace Kestrova;

/// <summary>Flies the player's drone: takes touches, aims, picks targets and fires, and moves the camera through which the player sees.</summary>
public sealed partial class PlayerRudidControllerScript : Component
{
    static readonly CurrentInstance<PlayerRudidControllerScript> instance = new();

    /// <summary>Null outside missions.</summary>
    public static PlayerRudidControllerScript? Instance => instance.Value;

    HealthScript? m_Health;
    PlayerWeaponControllerScript m_WeaponController = null!;

    /// <summary>The chosen weapon has to cool down before it fires again.</summary>
    public bool IsOverheated => m_WeaponController.m_Weapon is { m_Overheated: true };

    public float RudidHealth => m_Health?.m_Health ?? 0;

    static GameMode Mode => PersistentDataManager.gameMode;
    static bool IsMatch => Mode == GameMode.PVPMode;

    /// <summary>Whether the player steers.</summary>
    internal static bool IsPlaying =>
        MissionManagerScript.GetMissionState() is MissionState.InProgress or MissionState.FTUE_WITH_GESTURE;

    protected override void OnCreated()
    {
        instance.Value = this;
        m_WeaponController = Get<PlayerWeaponControllerScript>()!;
        ListenToPlayer();
        ListenToCamera();
        Listen(signal: OnProjSamFire, call: ProjSamFire);   // answers missiles with flares
        Listen(MessageManagerScript.PlayerSelectWeaponEventList, OnPlayerSelectWeapon);
        Listen(MessageManagerScript.ChangePlayerWeaponLoadoutEventList, EquipWeaponLoadout);
        Listen(MessageManagerScript.AddPlayerWeaponEventList, AddWeaponToLoadOut);
        Listen(MessageManagerScript.MissionEndEventList, OnMissionEnd);
        InitHealth();
        PrepareCamera();
    }

    protected override void OnStarted()
    {
        InitWeapons();
        StartCamera();
    }

    /// <summary>Sets the drone's health to what its armour bears. Damage of earlier missions that isn't repaired yet counts.</summary>
    void InitHealth()
    {
        m_Health = Get<HealthScript>();
        if (m_Health is null)
            return;

        var maxHealth = PersistentDataManager.GetCurrentRudidStatValue(ERudidStatType.Armor);
        var repair = IsRepairEnabled ? RudidRepairController.Find(PersistentDataManager.GetCurrentRudidPK()) : null;
        m_Health.SetHealthMax(maxHealth, (int?)repair?.currentHealth ?? maxHealth);
        m_Health.DamageTakenEventList += OnDamageTaken;
        m_Health.ActualDamageTakenEventList += OnDamageAfterArmorTaken;
    }

    static bool IsRepairEnabled => !IsMatch && HVGameVariable.Instance.EnableRudidRepairFeature;

    void OnDamageTaken(float healthFraction)
    {
        ShowStatic();
        MessageManagerScript.PlayerTakeDamageEvent();
        m_Camera?.Send("PlayRudidDamaged");
    }

    void OnDamageAfterArmorTaken(float toHealth, float savedByArmor)
    {
        UseArmor(savedByArmor);
        MessageManagerScript.SetStatEvent("DamageTaken", toHealth, UniqueUnitType.None);
        m_Camera?.Send("PlayRudidDamaged");   // does nothing if the radio already speaks of this hit
    }

    void OnMissionEnd(MissionState endState)
    {
        m_WeaponController.OnStopFiringWeapon();
        Owner.Layer = 0;   // the physics layer "Default", which belongs to no side
        On = false;
        SetDamageRingVisible(false);
        if (IsRepairEnabled && RudidRepairController.Exists)
            RudidRepairController.Instance.AddOrUpdateRudidHealthData(
                PersistentDataManager.GetCurrentRudidPK(), Math.Max(0, (int)RudidHealth));
    }
}
