namespace Kestrova;

/// <summary>A weapon's ammunition, heat and scatter.</summary>
public sealed partial class WeaponScript
{
    /// <summary>The share by which the shown heat approaches the real one in each frame.</summary>
    const float HeatSmoothing = 0.7f;

    /// <summary>Shots in a full clip; 0 for shots without end.</summary>
    public int m_ClipSize;
    public int m_CurrentClipAmmo;
    public bool m_CanReload = true;

    /// <summary>Seconds for a full clip.</summary>
    public float m_ReloadTime = 5;

    /// <summary>The clip is filled shot by shot, also while the weapon fires. Otherwise a reload fills it as a whole.</summary>
    public bool m_ReloadOverTime;

    /// <summary>How much of the clip, or of its next shot, is reloaded: 0 to 1, despite the name.</summary>
    public float m_CurrentAmmoReloadPercent { get; private set; }

    /// <summary>Seconds of fire until the weapon overheats; 0 for never.</summary>
    public float m_OverheatTime;

    /// <summary>Seconds that an overheated weapon needs to cool down.</summary>
    public float m_CooldownTime;

    /// <summary>Seconds from the last shot until the weapon begins to cool.</summary>
    public float m_ReleaseCooldownDelay;
    public bool m_Overheated { get; private set; }

    /// <summary>The heat that is shown: 0 to 1, despite the name; below 0 for weapons that never overheat.</summary>
    public float m_CurrentOverHeatPercent { get; private set; }

    /// <summary>The smallest scatter, despite the name.</summary>
    public float m_MinAccuracy;

    /// <summary>The largest scatter, despite the name.</summary>
    public float m_MaxAccuracy;

    /// <summary>Scatter that a second of fire adds.</summary>
    public float m_AccuracyFalloffRate;

    /// <summary>The weapon's heat in seconds of fire: at <see cref="m_OverheatTime"/> it overheats.</summary>
    float m_CurrentHeatValue;

    float sinceRelease;
    float reloadElapsed;

    public bool IsReloading { get; private set; }

    protected override void OnFrame()
    {
        if (m_IsFiring)
            UpdateHeat();
        else if (sinceRelease < m_ReleaseCooldownDelay)
            sinceRelease += Time.Delta;
        else
            UpdateCooling();

        if (!m_IsFiring)
            TurnBarrel();

        if (IsReloading)
            UpdateReload();
        else if (m_ReloadOverTime && m_CurrentClipAmmo < m_ClipSize)
            RefillShot();
    }

    void AddHeat() => m_CurrentHeatValue = Math.Clamp(m_CurrentHeatValue + m_RateOfFire, 0, MathF.Max(0, m_OverheatTime));

    void UpdateHeat()
    {
        UpdateScatter(m_AccuracyFalloffRate);
        var heat = m_OverheatTime > 0 ? m_CurrentHeatValue / m_OverheatTime : -1;
        m_CurrentOverHeatPercent = heat >= 1 ? heat : float.Lerp(m_CurrentOverHeatPercent, heat, HeatSmoothing);
        if (!m_Overheated && heat >= 1)
        {
            m_Overheated = true;
            OnStopFiring();
            CancelCall(EndShotPauseCall);
            WeaponOverheatEventList?.Invoke(Owner);
        }

        sinceRelease = 0;
    }

    void UpdateCooling()
    {
        UpdateScatter(-2 * m_AccuracyFalloffRate);
        if (m_OverheatTime <= 0)
        {
            m_CurrentOverHeatPercent = -1;
            return;
        }

        var lost = Time.Delta * m_OverheatTime / MathF.Max(Time.SecondsPerFrame, m_CooldownTime);
        m_CurrentHeatValue = MathF.Max(0, m_CurrentHeatValue - lost);
        m_CurrentOverHeatPercent = m_CurrentHeatValue / m_OverheatTime;
        if (!m_Overheated || m_CurrentHeatValue > 0)
            return;

        m_Overheated = false;
        WeaponReadyEventList?.Invoke(Owner);
    }

    void UpdateScatter(float rate) => m_CurrentAccuracy =
        Math.Clamp(m_CurrentAccuracy + rate * Time.Delta, m_MinAccuracy, MathF.Max(m_MinAccuracy, m_MaxAccuracy));

    /// <summary>Begins to reload, even if the clip is full. Only a full clip that has never been reloaded stays as it is.</summary>
    public void AttemptReload()
    {
        if (IsReloading || (m_CurrentAmmoReloadPercent < 1 && m_CurrentClipAmmo == m_ClipSize))
            return;

        IsReloading = true;
        reloadElapsed = 0;
        m_CurrentAmmoReloadPercent = 0;
        WeaponReloadInitEventList?.Invoke(Owner);
    }

    void UpdateReload()
    {
        reloadElapsed += Time.Delta;
        m_CurrentAmmoReloadPercent = m_ReloadTime > 0 ? reloadElapsed / m_ReloadTime : 1;
        if (m_CurrentAmmoReloadPercent >= 1)
            Reloaded();
    }

    void RefillShot()
    {
        reloadElapsed += Time.Delta;
        m_CurrentAmmoReloadPercent = reloadElapsed / (m_ReloadTime / m_ClipSize);
        if (m_CurrentAmmoReloadPercent <= 1)
            return;

        reloadElapsed = 0;
        m_CurrentAmmoReloadPercent = 0;
        m_CurrentClipAmmo++;
        WeaponReloadOverTimeReadyList?.Invoke(Owner);
    }

    /// <summary>Ends the reload with a full clip.</summary>
    void Reloaded()
    {
        Refill();
        WeaponReloadedEventList?.Invoke(Owner);
    }

    /// <summary>Nothing in the game uses this.</summary>
    public void ResetReload()
    {
        Refill();
        WeaponReadyEventList?.Invoke(Owner);
        WeaponReloadedEventList?.Invoke(Owner);
    }

    void Refill()
    {
        m_BurstCount = 0;
        m_CurrentHeatValue = 0;
        m_CurrentClipAmmo = m_ClipSize;
        IsReloading = false;
        m_CurrentAmmoReloadPercent = 1;
    }
}
