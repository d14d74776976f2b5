/*
 * Keeps the drone's armour, flares, missile alarm and view switches up to date. Armour, flares and
 * alarm are polled each frame by ShowArmour, ShowFlares and ShowDanger, while the thermal and zoom
 * switches change on events that ListenToDrone subscribes to. The controls have to be built before
 * any of this runs.
 */
namespace Kestrova;

/// <summary>What the player must know of the drone, and the switches of its camera.</summary>
public sealed partial class CanvasHUDHeader
{
    const float DamagedThreshold = 0.35f;

    SceneObject gauges = null!;
    Image armourIcon = null!;
    Bar armour = null!;
    Text armourText = null!;
    SegmentedGauge flares = null!;
    Button thermal = null!;
    Button zoom = null!;
    /// <summary>
    /// No percentage equals -1, so the first reading is always drawn.
    /// </summary>
    int shownArmour = -1;

    SceneObject alarm = null!;

    HealthScript? rudidHealth { get => field.NullIfDestroyed(); set; }
    WeaponScript? weaponFlare { get => field.NullIfDestroyed(); set; }

    static PlayerRudidControllerScript? Drone => PlayerRudidControllerScript.Instance;

    void ListenToDrone()
    {
        Listen(MessageManagerScript.PlayerCountermeasureActivatedEventList, OnPlayerCountermeasureActivated);   // the drone got its flare launcher
        Listen(MessageManagerScript.PlayerFLIROnEventList, ShowViewSwitches);
        Listen(MessageManagerScript.PlayerFLIROffEventList, ShowViewSwitches);
        Listen(MessageManagerScript.PlayerZOOMOnEventList, ShowViewSwitches);
        Listen(MessageManagerScript.PlayerZOOMOffEventList, _ => ShowZoom(isPossible: true));
        Listen(MessageManagerScript.PlayerZOOMDisableEventList, () => ShowZoom(isPossible: false));
    }

    /// <summary>Shows the gauges if the drone has flares. In the first missions it has none, and nothing can hurt it.</summary>
    void OnPlayerCountermeasureActivated(SceneObject weapon, bool hasCountermeasures)
    {
        weaponFlare = weapon.Get<WeaponScript>();
        gauges.Active = weaponFlare != null && hasCountermeasures;
    }

    void ShowArmour()
    {
        // Looks again on each frame until the drone has its HealthScript, and also after the one
        // found was destroyed.
        rudidHealth ??= Drone?.Get<HealthScript>();
        if (rudidHealth is not { m_HealthMax: > 0 } health)
            return;

        var share = Math.Clamp(health.m_Health / health.m_HealthMax, 0, 1);
        // Rounded up, so that 0 percent appears only when no health is left: 1 point of 300 shows
        // as 1 percent. The bar, text and colour change only when this whole number does.
        var percent = (int)MathF.Ceiling(share * 100);
        if (percent == shownArmour)
            return;

        shownArmour = percent;
        armour.Value = share;
        armourText.Value = Utility.FormatPercent(percent);
        armourIcon.Colour = share < DamagedThreshold ? Look.Bad : Look.PrimaryText;
    }

    void ShowFlares()
    {
        if (weaponFlare is { } weapon)
        {
            flares.Count = weapon.m_ClipSize;
            flares.FilledCount = weapon.m_CurrentClipAmmo;
            flares.LoadingShare = weapon.m_CurrentAmmoReloadPercent;   // 0 to 1
        }
    }

    void ShowDanger() => alarm.Active = PlayerRudidControllerScript.IsHunted;

    void ShowViewSwitches()
    {
        Light(thermal, Drone?.m_FlirActive == true);
        Light(zoom, Drone?.m_ZoomActive == true);
    }

    /// <summary>
    /// Zooming out leaves the switch in place but unlit, while the disabling event removes it until
    /// a later zoom-off event.
    /// </summary>
    void ShowZoom(bool isPossible)
    {
        ShowViewSwitches();
        zoom.Owner.Active = isPossible;
    }

    static void Light(Button view, bool isOn)
    {
        view.IsChosen = isOn;
        // The search includes inactive objects because ShowZoom lights the switch before it shows
        // it, when it may still be hidden.
        view.GetBelow<Image>(inactiveToo: true)!.Colour = isOn ? Look.Amber : Look.PrimaryText;
    }
}
