namespace Kestrova;

/// <summary>Signs and bars at a mark, for as long as there is a reason for them. Most units never need any, so each is made when it is first shown.</summary>
public sealed partial class UIUnitIdentScript
{
    const float HurtThreshold = 0.5f;

    Bar? healthBar;
    Bar? gatheringBar;
    Image? objective;
    Image? challenge;
    Image? alert;
    Button? goThereButton;
    bool m_isObjective;
    bool m_isChallenge;
    bool isAlerted;
    bool isAboutToCauseLoss;

    /// <summary>Where the unit gathers now.</summary>
    ResourceTriggerScript? gatheringPlace { get => field.NullIfDestroyed(); set; }

    /// <summary>The share of its health that the unit has left.</summary>
    float m_HealthFactor = 1;

    /// <summary>True while a trophy marks the unit as the target of a challenge, or as a VIP that the player has found.</summary>
    public bool IsChallenge => m_isChallenge;

    /// <summary>Where parts below the mark begin. The mark's size depends on the unit's.</summary>
    float PartsTop => mark.Radius * 2.5f + 4;

    Bar NewBar(BarKind kind, float top) =>
        IsPerson ? Owner.Bar(kind, 1).Top(top).Size(32, 7) : Owner.Bar(kind, 1).Top(top).Size(64, 9);

    /// <summary>Adds a sign above the mark, <paramref name="aside"/> canvas units to its side.</summary>
    Image NewSign(string icon, float aside)
    {
        var sign = Owner.Icon(icon, 28, Look.Amber).Top(-32);
        sign.IsOutlined = true;
        sign.Owner.LocalPosition = new(aside, 0, 0);
        return sign;
    }

    static void Show(Component? part, bool isOn) => part?.Owner.Active = isOn;

    /// <summary>
    /// Shows the parts that belong to the mark now. In view these are bars and signs, at the edge a button that moves the camera to the
    /// unit.
    /// </summary>
    void ShowParts()
    {
        var isMarked = m_isOnScreen && !IsLockedOnInView && CrowdSize > 0;   // the size is 0 while another mark stands for this unit
        mark.On = !IsLockedOnInView && CrowdSize > 0;
        Show(imageLockedOn, IsLockedOnInView);
        Show(healthBar, isMarked && m_HealthFactor < 1);
        Show(objective, isMarked && m_isObjective);
        Show(challenge, isMarked && m_isChallenge);
        Show(alert, isMarked && isAlerted);
        var isAtEdge = !m_isOnScreen && CrowdSize > 0;
        if (isAtEdge && goThereButton is null)
        {
            goThereButton = Owner.EmptyButton("Go there", ButtonKind.Bare).Size(56, 56);
            goThereButton.Clicked += GoThere;
        }

        Show(goThereButton, isAtEdge);
        Recolour();
    }

    /// <summary>Lets the mark pulse, since the unit is about to lose the mission.</summary>
    public void SetAboutToCauseLoss(bool isOn)
    {
        isAboutToCauseLoss = isOn;
        ShowParts();
    }

    /// <summary>Gives the mark the colour of what matters most about the unit. An objective keeps its own colour at the edge.</summary>
    void Recolour()
    {
        if (isAboutToCauseLoss)
            mark.Colour = Look.PrimaryText;
        else if (m_isObjective && !m_isOnScreen)
            mark.Colour = Look.Amber;
        else
            mark.Colour = isBitten ? Look.Gold : null;
    }

    void ResetHealth()
    {
        m_HealthFactor = 1;
        Show(healthBar, false);
    }

    public void OnDamageTaken(float healthFraction)
    {
        if (m_Dead)
            return;

        Enlarge(HitPopTime);
        m_HealthFactor = healthFraction;
        healthBar ??= NewBar(BarKind.Health, PartsTop);
        Show(healthBar, m_isOnScreen && !IsLockedOnInView && CrowdSize > 0);
        healthBar.Value = healthFraction;
        healthBar.Colour = healthFraction switch
        {
            < HurtThreshold => Look.Bad,
            < 1 => Look.Gold,
            _ => Look.PrimaryText,
        };
    }

    public void SetObjectiveTarget() => MarkObjective(true);

    void MarkObjective(bool isOn)
    {
        m_isObjective = isOn;
        if (isOn)
            objective ??= NewSign("objective", 0);

        ShowParts();
    }

    /// <summary>Gives the mark the icon of a type, which may not be the unit's own: several cars may look like the VIP's. A VIP also bears the sign of the objective.</summary>
    public void LookLike(UnitType type)
    {
        mark.Icon = Utility.GetSpriteType(type);
        MarkObjective(type == UnitType.VIP);
    }

    void ActivateMarker(int id) => MarkObjective(id == uiID && !MissionManagerScript.IsAlly(m_3dUnitRef));

    /// <summary>Adds a trophy to the mark: the unit is the target of a challenge, or a VIP that the player has found.</summary>
    public void SetChallengeTarget()
    {
        m_isChallenge = true;
        challenge ??= NewSign("trophy", 30);
        ShowParts();
    }

    public void DisableChallengeMarker()
    {
        m_isChallenge = false;
        ShowParts();
    }

    public void ShowAlertIndicator()
    {
        isAlerted = true;
        alert ??= NewSign("warning", -30);
        ShowParts();
    }

    public void HideAlertIndicator()
    {
        isAlerted = false;
        ShowParts();
    }

    public void SetGatherActive(ResourceTriggerScript resource, bool active)
    {
        gatheringPlace = active ? resource : null;
        if (active)
            gatheringBar ??= NewBar(BarKind.Progress, PartsTop + 14);

        Show(gatheringBar, active);
    }

    void UpdateGatheringBar()
    {
        if (gatheringPlace is { GatherActive: true } resource)
            gatheringBar!.Value = resource.GatherFactor;
        else if (gatheringPlace != null)
            SetGatherActive(gatheringPlace, false);
    }

    public void GoThere()
    {
        if (m_3dUnitRef is not { } unit)
            return;

        MissionManagerScript.Instance?.moveCamera(unit);
        MessageManagerScript.UnitNavigationButtonClickEvent();
    }
}
