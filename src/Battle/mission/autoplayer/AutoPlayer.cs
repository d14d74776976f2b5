namespace Kestrova;

/// <summary>
/// Plays missions by itself with mouse and keys, for tests and measurements. It knows what a person sees: the units in the
/// picture, the markers at its edge, the plates of the weapons.
/// </summary>
public sealed partial class AutoPlayer : Component
{
    const float ReadingTime = 1.5f;

    /// <summary>Seconds until it closes a popup that won't go.</summary>
    const float MaxPopupTime = 30;

    /// <summary>Seconds before the results at which it leaves.</summary>
    const float LeaveLeadTime = 0.3f;

    /// <summary>The skill of a player who needs twice the time to react, misses by twice as much and moves the hand half as fast.</summary>
    public const float HalfSkill = 0.5f;

    Eyes eyes = new();
    Hands hand = Hands.For(PlaysWith.Both, skill: 1);
    PlaysWith device;

    /// <summary>A good player has 1.</summary>
    float skill = 1;
    readonly SortedDictionary<string, int> kills = [];
    Gun[] guns = [];
    WeaponScript?[] carriedWeapons = [];
    Orders orders = null!;
    BattleWatch watch = new();
    float healthAtStart;
    float thinksAgain;
    float noticesAt;
    float readSince;
    float switchesAt;
    float agreeingFor;

    /// <summary>What came of the mission, once it is decided.</summary>
    public MissionReport? Report { get; private set; }

    /// <summary>Called when the results are about to come.</summary>
    Action? leave;

    /// <summary>True: it answers popups, and doesn't fight.</summary>
    bool isIdle;

    /// <summary>Adds an automatic player to the running game.</summary>
    public static AutoPlayer SitDown(Action? leave = null, bool isIdle = false, PlaysWith device = PlaysWith.Both, float skill = 1)
    {
        var seat = new SceneObject(nameof(AutoPlayer));
        seat.KeepAcrossScenes();
        return seat.Add<AutoPlayer>(player =>
        {
            player.leave = leave;
            player.isIdle = isIdle;
            player.device = device;
            player.skill = skill;
            player.hand = Hands.For(device, skill);
        });
    }

    static PlayerRudidControllerScript? Drone => PlayerRudidControllerScript.Instance;
    static WeaponScript? InHand => Drone?.Get<PlayerWeaponControllerScript>()?.m_Weapon;

    protected override void OnCreated()
    {
        Listen(MessageManagerScript.GameObjectDiedEventList, CountKill);
        Listen(MessageManagerScript.MissionStartEventList, Begin);
        Listen(MessageManagerScript.MissionEndEventList, End);
        if (MissionManagerScript.GetMissionState() == MissionState.InProgress || MissionManagerScript.StandsStill)
            Begin();   // it takes over a mission that runs already
    }

    void Begin()
    {
        Report = null;
        kills.Clear();
        watch = new();
        eyes = new();
        healthAtStart = Drone?.RudidHealth ?? 0;
        orders = new();
        TakeGuns(Drone!);
    }

    /// <summary>Looks at the weapons anew: each challenge of a match brings its own.</summary>
    void TakeGuns(PlayerRudidControllerScript drone)
    {
        carriedWeapons = drone.m_WeaponScriptList;
        guns = [.. carriedWeapons.Index().Where(slot => slot.Item != null).Select(slot =>
            new Gun(slot.Index, slot.Item!, StaticDataFinder.GetWeapon($"{drone.m_WeaponLoadout[slot.Index]}")!))];
        target = null;
        gun = null;
    }

    void CountKill(SceneObject unit, SceneObject? killer)
    {
        if (!MissionManagerScript.IsEnemy(unit) || !MissionManagerScript.ShotByPlayer(killer))
            return;

        var kind = $"{TypeInfoScript.UnitTypeOf(unit)}";
        kills[kind] = kills.GetValueOrDefault(kind) + 1;
    }

    void End(MissionState end)
    {
        Report = new(end, kills, healthAtStart, healthAtStart - (Drone?.RudidHealth ?? 0), watch);
        After(MissionManagerScript.Instance!.LastLook - LeaveLeadTime, Leave);
    }

    void Leave() => leave?.Invoke();

    protected override void OnFrame()
    {
        var isPlaying = MissionManagerScript.GetMissionState() == MissionState.InProgress && Time.Scale > 0;
        if (Q_StateManager.self?.IsPopupActive != true)
            agreeingFor = 0;

        if (Q_StateManager.self?.CurrentActivePopup?.Get<GenricLoadingPopUp>() != null)
            hand.Rest();   // the panel's only key leaves the match
        else if (HealthScript.rudidDead)
        {
            if (HasRead())
                Hands.Tap(Key.Escape);
        }
        else if (!isPlaying && Q_StateManager.self?.IsPopupActive == true)
        {
            hand.Rest();
            if (HasRead())
            {
                agreeingFor += ReadingTime;
                Agree(hasTriedLong: agreeingFor > MaxPopupTime);
            }
        }
        else if (MissionManagerScript.StandsStill && !isIdle)
            Learn();
        else if (!isPlaying || WaitsForLesson)
            hand.Rest();
        else if (Drone is { m_CameraRef: { } camera } drone)
        {
            readSince = 0;
            watch.Update(camera.Get<Camera>()!);
            if (!isIdle)
                Fight(drone, camera);
        }
    }

    /// <summary>Zooms out to aim, and uses the thermal picture in the dark.</summary>
    void SetTheView(PlayerRudidControllerScript drone)
    {
        var isThermalRight = drone.m_FlirActive == MissionManagerScript.Instance!.IsDark;
        if (isThermalRight && !drone.m_ZoomActive)
            return;

        Hands.Tap(isThermalRight ? Key.Z : Key.T);
        switchesAt = Time.Now + ReadingTime;
    }

    bool HasRead()
    {
        readSince += Time.FrameDuration;
        if (readSince < ReadingTime)
            return false;

        readSince = 0;
        return true;
    }

    /// <summary>Presses a popup's main button. A popup that stays, such as one for a code that nobody knows, is closed at last.</summary>
    void Agree(bool hasTriedLong)
    {
        if (hasTriedLong)
            Hands.Tap(Key.Escape);
        else if (Game.Current.Controls().FindLast(control => control is Button { Kind: ButtonKind.Main }) is { } answer)
            Hands.Use(answer, device);
    }

    void Fight(PlayerRudidControllerScript drone, SceneObject camera)
    {
        eyes.Update(camera.Get<Camera>()!);
        if (carriedWeapons != drone.m_WeaponScriptList)
            TakeGuns(drone);

        WatchForMissiles(drone);
        if (Time.Now >= switchesAt)
            SetTheView(drone);

        if (target is { Health.TargetValid: false })
        {
            target = null;
            noticesAt = Time.Now + Quickest;
            thinksAgain = 0;
        }

        if (Time.Now < noticesAt)   // it hasn't noticed yet that its target has fallen: the hands stay as they are
        {
            hand.Wait();
            return;
        }

        if (Time.Now >= thinksAgain)
        {
            thinksAgain = Time.Now + Rethinks;
            Choose(drone.m_DesiredCameraTargetPos);
        }

        if (UseSirens(drone, camera) || DropCranes(drone, camera))
            return;

        if (FindTracks() is { } steps)
        {
            Fire(false);
            hand.Aim(drone.m_DesiredCameraTargetPos, steps, camera);
        }
        else if (target is null)
        {
            hand.Fire(false);
            hand.Aim(drone.m_DesiredCameraTargetPos, orders.WatchedPoint, camera);
        }
        else
            Attack(drone, camera, target);
    }
}
