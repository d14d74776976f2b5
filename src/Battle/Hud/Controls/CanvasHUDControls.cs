/*
 * Turns the fire button, weapon switches and camera events into orders to the drone and a view of
 * the selected weapon. OnCreated builds the controls before it adds the listeners that use them.
 * OnPlayerSwitchWeapon stores the weapon and its kind, which UpdateWeapon reads each frame to work
 * the trigger, colour the icon and show the heat. The fire button lights up on the fire events,
 * not on the press itself.
 */
namespace Kestrova;

/// <summary>Buttons for what the player does with the drone, for playing with the mouse alone, and the state of the chosen weapon.</summary>
public sealed partial class CanvasHUDControls : Component
{
    const float HotThreshold = 0.7f;

    SceneObject? selectedObject { get => field.NullIfDestroyed(); set; }
    WeaponScript? selectedWeapon;
    bool isCannon;
    /// <summary>
    /// What was last sent for the fire button, so that holding it sends one pull and not one a
    /// frame.
    /// </summary>
    bool isTriggerPulled;

    /// <summary>The selected weapon is neither empty nor overheated.</summary>
    public bool SelectedWeaponValid { get; private set; }

    static PlayerRudidControllerScript? Drone => PlayerRudidControllerScript.Instance;

    protected override void OnCreated()
    {
        Build();
        Listen(MessageManagerScript.PlayerSwitchWeaponEventList, OnPlayerSwitchWeapon);
        Listen(PlayerRudidControllerScript.OnCameraHeightEvent, direction => Light(upButton, downButton, direction));
        Listen(PlayerRudidControllerScript.OnCameraRotateEvent, direction => Light(rightButton, leftButton, direction));
        Listen(MessageManagerScript.PlayerFireWeaponEventList, () => fireButton.IsChosen = true);
        Listen(MessageManagerScript.PlayerStopFiringWeaponEventList, () => fireButton.IsChosen = false);
    }

    /// <summary>Prepares what needs the drone, which is made after its HUD.</summary>
    protected override void OnStarted() => PrepareStealth();

    protected override void OnDestroyed() => MessageManagerScript.PlayerStopFiringWeaponEvent();

    protected override void OnFrame()
    {
        UpdateSoldierOrder();
        UpdateCameraButtons();
        UpdateWeapon();
        UpdateStealth();
    }

    void OnPlayerSwitchWeapon(int index, SceneObject? weapon, WeaponType weaponType)
    {
        selectedObject = index < 0 ? null : weapon;
        selectedWeapon = selectedObject?.Get<WeaponScript>();
        // A negative index or an object without a WeaponScript ends here, and isCannon and the
        // icon keep the values of the weapon before.
        if (selectedWeapon is null)
            return;

        MessageManagerScript.IncStatEvent("WeaponChanged", 1, UniqueUnitType.None);
        var type = StaticDataFinder.GetWeapon($"{weaponType}")?.type ?? WeaponStaticData.WeaponType.Cannon;
        isCannon = type == WeaponStaticData.WeaponType.Cannon;
        fireIcon.Icon = Utility.GetSpriteType(type);
    }

    void UpdateWeapon()
    {
        if (fireButton.IsPressed && MissionManagerScript.IsFrozen)
            InGameFtueManager.self?.Remind();

        // A freeze while the button is held makes this false, which sends the stop below. If the
        // button is still held after the freeze, the trigger is pulled again.
        var wantsToFire = fireButton.IsPressed && !MissionManagerScript.IsFrozen;
        if (wantsToFire != isTriggerPulled)
        {
            isTriggerPulled = wantsToFire;
            if (wantsToFire)
                Drone?.PullTrigger();
            else
                MessageManagerScript.PlayerStopFiringWeaponEvent();
        }

        // selectedObject turns null once its object is destroyed, which keeps the stored script
        // from being read after that.
        var weapon = selectedObject is null ? null : selectedWeapon;
        SelectedWeaponValid = weapon?.FireValid == true;
        fireIcon.Colour = SelectedWeaponValid ? Look.PrimaryText : Look.MutedText;
        overheated.Active = weapon?.m_Overheated == true;
        heatPanel.Active = isCannon && weapon?.m_CurrentOverHeatPercent > 0;
        if (heatPanel.Active)
            ShowHeat(weapon!.m_CurrentOverHeatPercent);
    }

    /// <summary>Shows the heat, 0 to 1, from green over yellow to red.</summary>
    void ShowHeat(float heat)
    {
        foreach (var bar in heatBars)
        {
            bar.Value = heat;
            // Both halves meet at pure gold: heat 0.25 is half green and half gold, 0.5 is gold,
            // and 0.75 is half gold and half red.
            bar.Colour = heat < 0.5f
                ? Look.Mix(Look.Good, Look.Gold, heat * 2)
                : Look.Mix(Look.Gold, Look.Bad, heat * 2 - 1);
        }

        if (heat > HotThreshold)
            MessageManagerScript.OnInGameCondFtueEvent(eINGAME_FTUE_SAVE_STATE.OverHeat);   // asks for a hint
    }
}
