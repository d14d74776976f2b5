namespace Kestrova;

/// <summary>A meter that the noise of the player's weapons fills. When it is full the infected go wild, until it has run empty.</summary>
public sealed class FrenzyModeController : Component
{
    public bool isActive = true;
    public float MeterMaxValue = 100;

    /// <summary>Percent up to which the danger is low.</summary>
    public int GreenThresholdPercentage = 30;

    /// <summary>Percent up to which the danger is medium.</summary>
    public int YellowThresholdPercentage = 70;

    /// <summary>Nothing reads this.</summary>
    public int RedThresholdPercentage = 100;

    public bool AllowCoolDownOverTime = true;

    /// <summary>Points by which the meter falls each second.</summary>
    public float CoolDownRatePersecond = 2;

    /// <summary>Seconds of silence before the meter begins to fall.</summary>
    public float CoolDownProcessStartDelay = 3;

    public float CurrentMeterValue { get; private set; }
    public float CurrentMeterPercentage { get; private set; }
    public FrenzyDangerLevel MeterDangerLevel { get; private set; }
    public bool _isFrenzyModeActive { get; private set; }

    readonly Dictionary<WeaponType, float> _NoiseData = [];
    float CurrentCoolDownDelay;

    /// <summary>The warning has been shown, despite the name.</summary>
    bool _showWarningMessage;

    protected override void OnCreated() => Listen(MessageManagerScript.OnWeaponFired, WeaponFired);

    public void WeaponFired(TypeInfoScript info)
    {
        if (!isActive)
            return;

        var noise = NoiseOf(info.m_WeaponType);
        CurrentMeterValue = MathF.Min(MeterMaxValue, CurrentMeterValue + noise);
        if (CurrentMeterValue >= MeterMaxValue && !_isFrenzyModeActive)
            SetFrenzy(true);

        if (noise > 0)
            CurrentCoolDownDelay = CoolDownProcessStartDelay;

        TriggerDangerCallBack();
        MessageManagerScript.OnUpdateFrenzyMeterEvent(MeterDangerLevel);
    }

    float NoiseOf(WeaponType weapon)
    {
        if (!_NoiseData.TryGetValue(weapon, out var noise))
        {
            noise = StaticDataFinder.GetWeapon($"{weapon}")?.noisevalue ?? 0;
            _NoiseData[weapon] = noise;
        }

        return noise;
    }

    void SetFrenzy(bool isOn)
    {
        _isFrenzyModeActive = isOn;
        MessageManagerScript.OnFrenzyModeToggleDangerLevelEvent(isOn);
    }

    /// <summary>Works out the meter's percentage and danger level, and tells listeners of a new level.</summary>
    public void TriggerDangerCallBack()
    {
        CurrentMeterPercentage = CurrentMeterValue * 100 / MeterMaxValue;
        var before = MeterDangerLevel;
        MeterDangerLevel = GetDangerLevel();
        if (MeterDangerLevel == FrenzyDangerLevel.HIGH && !_showWarningMessage)
        {
            _showWarningMessage = true;
            MessageManagerScript.ShowFrenzyModeMesageEvent();
        }

        if (MeterDangerLevel != before)
            MessageManagerScript.OnFrenzyModeLevelChangeEvent(MeterDangerLevel);
    }

    FrenzyDangerLevel GetDangerLevel()
    {
        if (CurrentMeterPercentage <= GreenThresholdPercentage)
            return FrenzyDangerLevel.LOW;

        return CurrentMeterPercentage <= YellowThresholdPercentage ? FrenzyDangerLevel.MEDIUM : FrenzyDangerLevel.HIGH;
    }

    protected override void OnFrame()
    {
        if (!isActive || !AllowCoolDownOverTime || CurrentMeterValue <= 0 || CoolDownRatePersecond <= 0)
            return;

        if (CurrentCoolDownDelay > 0)
            CurrentCoolDownDelay -= Time.Delta;
        else
            CoolDown();

        TriggerDangerCallBack();
    }

    void CoolDown()
    {
        CurrentMeterValue = MathF.Max(0, CurrentMeterValue - CoolDownRatePersecond * Time.Delta);
        if (CurrentMeterValue > 0 || !_isFrenzyModeActive)
            return;

        _showWarningMessage = false;
        SetFrenzy(false);
    }
}
