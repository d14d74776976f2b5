namespace Kestrova;

/// Lets the player fly with mouse and keyboard. A press that stays where it is fires, and the view may be dragged
/// meanwhile; one that moves at once only aims. Keys that a control of the screen has taken do nothing here.
public sealed class PlayerKeysScript : Component
{
    /// Seconds, and pixels by which a hand may tremble.
    const float HoldTime = 0.18f, Tremble = 6;

    static readonly string[] specials = [nameof(GiftType.AirStrike), nameof(GiftType.SOLCannon)];

    PlayerRudidControllerScript drone = null!;
    Vector2 pressedAt;
    float held;
    bool isTouching, isFiring;
    int height, turn;

    protected override void OnCreated()
    {
        drone = Get<PlayerRudidControllerScript>()!;
        Listen(MessageManagerScript.InputTouchEventList, (_, _) => (isTouching, held, pressedAt) = (true, 0, Pointer.At));
        Listen(MessageManagerScript.InputTouchEndEventList, (_, _) => isTouching = false);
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
        Move();
        ChooseWeapon();
        ChangeView();
        if (Keys.Take(Key.F))
            drone.FireFlares();
        if (Keys.Take(Key.Q))
            CallSpecial();
    }

    /// The first that the player has been given.
    static void CallSpecial()
    {
        foreach (var gift in specials)
            if (PersistentDataManager.GetNumGifts(gift) > 0)
            {
                MessageManagerScript.PlayerFireSpecialWeaponEvent(gift);
                return;
            }
    }

    void Release()
    {
        isTouching = false;
        StopFiring();
        Tell(PlayerRudidControllerScript.OnCameraHeightEvent, ref height, 0);
        Tell(PlayerRudidControllerScript.OnCameraRotateEvent, ref turn, 0);
    }

    void Fire()
    {
        if (isTouching && held < HoldTime)
        {
            held += Time.Delta;
            if (Vector2.Distance(Pointer.At, pressedAt) > Tremble)
                isTouching = false;
        }
        var wants = isTouching && held >= HoldTime || isFiring && Keys.Held(Key.Space) || Keys.Take(Key.Space);
        if (wants && !isFiring)
            PullTrigger();
        else if (!wants)
            StopFiring();
    }

    void PullTrigger()
    {
        isFiring = true;
        if (!isTouching)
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
        Tell(PlayerRudidControllerScript.OnCameraHeightEvent, ref height, Way(Key.W, Key.Up) - Way(Key.S, Key.Down));
        Tell(PlayerRudidControllerScript.OnCameraRotateEvent, ref turn, Way(Key.D, Key.Right) - Way(Key.A, Key.Left));

        static int Way(Key key, Key arrow) => Keys.Held(key) || Keys.Held(arrow) ? 1 : 0;
    }

    static void Tell(Signal<int> change, ref int before, int now)
    {
        if (before == now)
            return;
        before = now;
        change.Raise(now);
    }

    void ChooseWeapon()
    {
        for (var slot = 0; slot < drone.m_WeaponList.Length; slot++)
            if (Keys.Take(Key.Digit1 + slot))
                MessageManagerScript.PlayerSelectWeaponEvent(slot);
    }

    void ChangeView()
    {
        if (Keys.Take(Key.T))
            MessageManagerScript.PlayerToggleFLIREvent();
        var wheel = Pointer.IsOverCanvas ? 0 : Pointer.Wheel;
        if (Keys.Take(Key.Z) || wheel > 0 && !drone.m_ZoomActive || wheel < 0 && drone.m_ZoomActive)
            MessageManagerScript.PlayerToggleZOOMEvent();
    }
}
