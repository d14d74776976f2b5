namespace Kestrova;

/// <summary>
/// Lets the player fly with mouse and keyboard. To fire, the player holds the mouse button without moving; once the weapon fires, dragging
/// aims it. A press that moves at once only aims. Keys that a control of the screen has taken do nothing here.
/// </summary>
public sealed class PlayerKeysScript : Component
{
    /// <summary>Seconds until a press fires.</summary>
    const float HoldTime = 0.18f;

    /// <summary>Pixels by which the hand may tremble until a press fires.</summary>
    const float MaxTremble = 6;

    /// <summary>Shares of the screen a second by which an arrow drags the aim at first, so that a tap corrects it.</summary>
    const float TapSpeed = 0.03f;

    /// <summary>Shares of the screen a second at full speed.</summary>
    const float SweepSpeed = 0.35f;

    /// <summary>Seconds until an arrow has its full speed.</summary>
    const float AccelerationDuration = 0.8f;

    /// <summary>Notches of the wheel from the plain view to the closest.</summary>
    const int ZoomNotches = 5;

    static readonly string[] airSupportTypes = [nameof(GiftType.AirStrike), nameof(GiftType.SOLCannon)];

    PlayerRudidControllerScript drone = null!;
    Vector2 pressedAt;
    float heldSeconds;
    float accelerationProgress;

    /// <summary>The mouse button is held, and the pointer stayed where it was until the press could fire.</summary>
    bool isSteadyPress;

    bool isFiring;
    int heightInput;
    int turnInput;

    protected override void OnCreated()
    {
        drone = Get<PlayerRudidControllerScript>()!;
        Listen(MessageManagerScript.InputTouchEventList, (_, _) =>
        {
            isSteadyPress = true;
            heldSeconds = 0;
            pressedAt = Pointer.Position;
        });
        Listen(MessageManagerScript.InputTouchEndEventList, (_, _) => isSteadyPress = false);
    }

    protected override void OnDisabled() => Release();

    protected override void OnFrame()
    {
        if (!PlayerRudidControllerScript.IsPlaying || Time.Scale == 0)
        {
            Release();
            return;
        }

        Fire();
        Aim();
        if (CanvasHUDMain.Instance is { IsLimitedToFiring: true })
            return;

        Move();
        ChooseWeapon();
        ChangeView();
        if (Keys.TakePress(Key.F))
            drone.FireFlares();

        if (Keys.TakePress(Key.Q))
            CallAirSupport();
    }

    /// <summary>Calls the first air support that the player has.</summary>
    static void CallAirSupport()
    {
        foreach (var gift in airSupportTypes)
            if (PersistentDataManager.GetNumGifts(gift) > 0)
            {
                MessageManagerScript.PlayerFireSpecialWeaponEvent(gift);
                return;
            }
    }

    void Release()
    {
        isSteadyPress = false;
        StopFiring();
        drone.KeyAimSpeed = default;
        RaiseChange(PlayerRudidControllerScript.OnCameraHeightEvent, ref heightInput, 0);
        RaiseChange(PlayerRudidControllerScript.OnCameraRotateEvent, ref turnInput, 0);
    }

    void Fire()
    {
        if (isSteadyPress && heldSeconds < HoldTime)
        {
            heldSeconds += Time.Delta;
            if (Vector2.Distance(Pointer.Position, pressedAt) > MaxTremble)
                isSteadyPress = false;
        }

        var wantsToFire = (isSteadyPress && heldSeconds >= HoldTime) || (isFiring && Keys.IsHeld(Key.Space)) || Keys.TakePress(Key.Space);
        if (wantsToFire && MissionManagerScript.IsFrozen)
            InGameFtueManager.self?.Remind();

        if (!wantsToFire || MissionManagerScript.IsFrozen)
            StopFiring();
        else if (!isFiring)
            PullTrigger();
    }

    void PullTrigger()
    {
        isFiring = true;
        if (!isSteadyPress)
            drone.MarkWhatIsAimedAt();

        drone.PullTrigger();
    }

    void StopFiring()
    {
        if (isFiring)
            MessageManagerScript.PlayerStopFiringWeaponEvent();

        isFiring = false;
    }

    void Move()
    {
        RaiseChange(PlayerRudidControllerScript.OnCameraHeightEvent, ref heightInput, GetAxis(Key.W, Key.S));
        RaiseChange(PlayerRudidControllerScript.OnCameraRotateEvent, ref turnInput, GetAxis(Key.D, Key.A));
    }

    static int GetAxis(Key positive, Key negative) => (Keys.IsHeld(positive) ? 1 : 0) - (Keys.IsHeld(negative) ? 1 : 0);

    void Aim()
    {
        var direction = new Vector2(GetAxis(Key.Right, Key.Left), GetAxis(Key.Up, Key.Down));
        accelerationProgress = direction == default ? 0 : MathF.Min(1, accelerationProgress + Time.Delta / AccelerationDuration);
        drone.KeyAimSpeed = direction * float.Lerp(TapSpeed, SweepSpeed, accelerationProgress * accelerationProgress);
    }

    static void RaiseChange(Signal<int> change, ref int before, int value)
    {
        if (before == value)
            return;

        before = value;
        change.Raise(value);
    }

    void ChooseWeapon()
    {
        for (var slot = 0; slot < drone.m_WeaponList.Length; slot++)
            if (Keys.TakePress(Key.Digit1 + slot))
                MessageManagerScript.PlayerSelectWeaponEvent(slot);
    }

    void ChangeView()
    {
        if (Keys.TakePress(Key.T))
            MessageManagerScript.PlayerToggleFLIREvent();

        if (Keys.TakePress(Key.Z))
            MessageManagerScript.PlayerToggleZOOMEvent();

        if (!Pointer.IsOverCanvas && Pointer.Wheel != 0)
            drone.ZoomTo(drone.Zoom + Pointer.Wheel / ZoomNotches);
    }
}
