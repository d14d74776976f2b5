namespace Kestrova;

/// <summary>
/// A unit's mark on the HUD: over it while it is in view, at the edge with an arrow while it isn't. It fades when distance, a
/// house, darkness or jamming hides the unit.
/// </summary>
public sealed partial class UIUnitIdentScript : Component
{
    const float DimAlpha = 0.35f;
    const float PopScale = 1.25f;
    const float HitPopTime = 0.1f;
    const float ShownPopTime = 0.25f;

    const float PulseGrowth = 0.6f;
    const float PulsesPerSecond = 1.5f;

    /// <summary>Rate per second at which a mark's opacity approaches its new value: fast at first, then ever slower.</summary>
    const float FadeRate = 2.5f;

    /// <summary>Distances are shown in steps of so many metres, so that the number doesn't flicker.</summary>
    const int MetresStep = 5;

    /// <summary>Metres between the aim and a unit from which on its mark fades. Within the reach of the drone's radar it stays full.</summary>
    const float m_AlphaDistMin = 100;

    /// <summary>Metres between the aim and a unit at which its mark has faded away.</summary>
    const float m_AlphaDistMax = 350;

    /// <summary>Number by which a lesson points at the unit.</summary>
    public int uiID = 100;

    public SceneObject? m_3dUnitRef { get => field.NullIfDestroyed(); set; }

    /// <summary>0 while a house or a hill hides the unit, else 1.</summary>
    public float m_AlphaLOS;

    /// <summary>True while the unit is where the player can look.</summary>
    public bool m_UnitInIdentZone;

    /// <summary>True while a radar nearby jams the mark, which is then hidden.</summary>
    public bool m_UnitECMZone;
    public bool m_isStealth;

    /// <summary>True while nothing can hurt the unit.</summary>
    public bool IsDim;

    UnitMark mark = null!;
    CanvasGroup group = null!;
    TeamInfo? m_TeamInfo;
    bool m_isOnScreen = true;
    bool isBitten;

    /// <summary>True while the unit turns, or rises as one of the infected: it has no mark then. False for a bitten unit, and for the infected that have risen.</summary>
    bool m_Infected;
    bool m_Dead;
    bool isListed;

    /// <summary>True once the unit has been in view: an infected unit growls then, and not again.</summary>
    bool _isPlayGrowlsSfx;

    /// <summary>The game time at which the enlarged mark begins to shrink; not a duration.</summary>
    float m_ScaleWaitTime;
    float radarRadius;
    int metres;

    /// <summary>True: a mark at the edge shows where the unit is while it is out of view.</summary>
    bool isShownAtEdge = true;

    static Vector3? Aim => PlayerRudidControllerScript.Instance?.m_DesiredCameraTargetPos;

    /// <summary>When the unit was last in the picture.</summary>
    public float SeenAt { get; private set; } = float.NegativeInfinity;

    protected override void OnCreated()
    {
        Listen(MessageManagerScript.ActivateTutorialMarkerEventList, ActivateMarker);
        if (PersistentDataManager.playerData != null)
            radarRadius = PersistentDataManager.GetCurrentRudidStatValue(ERudidStatType.RadarRadius);
    }

    /// <summary>Resets the mark when its unit is gone, for the next unit. A HUD that is hidden for a moment changes nothing.</summary>
    protected override void OnDisabled()
    {
        if (Owner is { Active: true, IsGone: false })
            return;

        ResetHealth();
        Owner.LocalScale = Vector3.One;
        group.Alpha = 0;
        m_UnitInIdentZone = false;
        m_Dead = false;
        m_Infected = false;
        isBitten = false;
        isAlerted = false;
        isAboutToCauseLoss = false;
        isListed = false;
        IsDim = false;
        CrowdSize = 1;
        shownCrowdSize = 1;
        mark.Count = 1;
        SeenAt = float.NegativeInfinity;
        CanvasHUDMain.Instance?.Marks.Remove(this);
    }

    public void OnSetTeam(SceneObject unit)
    {
        m_UnitECMZone = false;
        m_TeamInfo = TeamInfo.FindByUnit(unit);
        if (m_TeamInfo is null)
            return;

        mark.Side = m_TeamInfo.Side;
        mark.Icon = Utility.GetSpriteType(TypeInfoScript.UnitTypeOf(unit));
        mark.Radius = mark.Icon is null ? 8 : 20;
        ShowParts();
    }

    /// <summary>Moves the mark to a point of the window. <paramref name="toUnit"/> is the way from there to a unit out of view.</summary>
    public void StandAt(Vector2 point, Vector2 toUnit)
    {
        WindowPosition = point;
        mark.Rect.FixedWindowPosition = point + EdgeOffset;
        mark.Direction = m_isOnScreen ? null : MathF.Atan2(toUnit.Y, toUnit.X) * 180 / MathF.PI;
        UpdateLockBrackets();
        var newMetres = IsDistanceShown && !m_isOnScreen ? (int)DistanceToAim / MetresStep * MetresStep : 0;
        if (newMetres == metres)
            return;

        metres = newMetres;
        mark.Remark = newMetres == 0 ? "" : FormatMetres(newMetres);
    }

    static string FormatMetres(int number) => LocalizationPlatform.FormatText("Unit_Metres", $"{number}");

    protected override void OnAfterFrame()
    {
        if (!isListed && CanvasHUDMain.Instance is { } hud)   // the first units are there before the HUD
        {
            hud.Marks.Add(this);
            isListed = true;
        }

        var alpha = GetAlpha() * (IsDim ? DimAlpha : 1);
        IsShown = alpha > 0;
        if (!m_isOnScreen && TypeInfoScript.UnitTypeOf(m_3dUnitRef) == UnitType.SAM)
            group.Alpha = alpha > 0 ? 1 : 0;   // launchers are too dangerous to fade in slowly
        else if (group.Alpha != alpha)
            group.Alpha = MathF.Abs(alpha - group.Alpha) < 0.01f
                ? alpha
                : group.Alpha + (alpha - group.Alpha) * MathF.Min(1, Time.Delta * FadeRate);

        if (isAboutToCauseLoss)
            Owner.LocalScale = new(1 + PulseGrowth * MathF.Abs(MathF.Sin(Time.Now * PulsesPerSecond * MathF.PI)));
        else if (Owner.LocalScale.X != 1 && Time.Now > m_ScaleWaitTime)
            ShrinkBack();

        UpdateGatheringBar();
    }

    void ShrinkBack()
    {
        var scale = Owner.LocalScale.X;
        Owner.LocalScale = new(scale < 1.01f ? 1 : float.Lerp(scale, 1, MathF.Min(1, Time.Delta * 10)));
    }

    public UnitSide Side => mark.Side;

    /// <summary>The mark isn't hidden, even if its unit is out of view.</summary>
    public bool IsShown { get; private set; }

    /// <summary>The drone has found out about the unit, even if a house stands in front of it.</summary>
    public bool IsKnown => IsOnAndActive && !m_Infected && !m_Dead && !m_UnitECMZone && !m_isStealth
        && (m_UnitInIdentZone || IsFriendOrCivilian) && MissionManagerScript.Instance is not { HasNoMarks: true };

    bool IsFriendOrCivilian => m_TeamInfo is { m_FadeOnDistance: false };

    bool IsInTheDark => MissionManagerScript.Instance is { IsDark: true }
        && PlayerRudidControllerScript.Instance is { m_FlirActive: false } && !LitCircle.IsLit(m_3dUnitRef);

    float GetAlpha()
    {
        if (!IsKnown || IsInTheDark || (!m_isOnScreen && !isShownAtEdge) || m_3dUnitRef is not { } unit)
            return 0;

        if (m_TeamInfo is not { m_FadeOnDistance: true } || m_AlphaLOS <= 0)
            return m_AlphaLOS;

        var distance = Aim is { } aim ? Vector3.Distance(unit.Position, aim) : 0;
        return distance <= radarRadius ? m_AlphaLOS
            : Math.Clamp(1 - (distance - m_AlphaDistMin) / (m_AlphaDistMax - m_AlphaDistMin), 0, m_AlphaLOS);
    }

    void Enlarge(float seconds)
    {
        Owner.LocalScale = new(PopScale);
        m_ScaleWaitTime = Time.Now + seconds;
    }

    /// <summary>Called in every frame in which the unit is in view.</summary>
    public void OnOnScreen(SceneObject unit)
    {
        SeenAt = Time.Now;
        if (m_isOnScreen)
        {
            if (!_isPlayGrowlsSfx && m_TeamInfo?.Side == UnitSide.Infected)
                CanvasHUDMain.Instance?.PlayGrowlsSound();

            _isPlayGrowlsSfx = true;
            return;
        }

        if (m_isStealth)
            return;

        Enlarge(ShownPopTime);
        MessageManagerScript.UnitOnScreen(unit);
        m_isOnScreen = true;
        EdgeOffset = default;
        ShowParts();
    }

    /// <summary>Called in every frame in which the unit is out of view, or behind a part of the HUD.</summary>
    public void OnOffScreen()
    {
        if (!m_isOnScreen)
            return;

        m_isOnScreen = false;
        var isHostile = m_TeamInfo is { m_FadeOnDistance: true };
        isShownAtEdge = isHostile || MissionManagerScript.Instance?.HasRuleFor(m_3dUnitRef!) != false;
        ShowParts();
    }

    public void SetInfected(eInfectedState state)
    {
        m_Infected = state is eInfectedState.TRANSITION or eInfectedState.COMPLETE;
        isBitten = state == eInfectedState.INFECTED;
        Recolour();
    }

    public void SetDeath()
    {
        m_Dead = true;
        group.Alpha = 0;   // nothing stands over the fallen
        ResetHealth();
    }
}
