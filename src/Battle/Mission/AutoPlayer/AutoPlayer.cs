namespace Kestrova;

/// <summary>
/// Plays missions by itself with mouse and keys, for tests and measurements. It knows what a person sees: the units in the
/// picture, the markers at its edge, the plates of the weapons.
/// </summary>
public sealed partial class AutoPlayer : Component
{
    const float ReadingTime = 1.5f;

    /// <summary>Seconds after which a popup that doesn't go away by its main button is closed.</summary>
    const float MaxPopupTime = 30;

    /// <summary>Seconds before the results at which <see cref="onResults"/> is called.</summary>
    const float ResultsLeadTime = 0.3f;

    /// <summary>The skill of a player who needs twice the time to react, misses by twice as much and moves the hand half as fast.</summary>
    public const float HalfSkill = 0.5f;

    AutoPlayerVision vision = new();
    AutoPlayerInput input = AutoPlayerInput.Create(InputDevices.Both, skill: 1);
    InputDevices device;

    /// <summary>A good player has 1.</summary>
    float skill = 1;
    readonly SortedDictionary<string, int> kills = [];
    Gun[] guns = [];
    WeaponScript?[] carriedWeapons = [];
    MissionBriefing briefing = null!;
    BattleStatistics statistics = new();
    float healthAtStart;
    float nextChoiceTime;
    float nextNoticeTime;
    float textShownSeconds;
    float nextViewChangeTime;
    float popupSeconds;

    /// <summary>What came of the mission, once it is decided.</summary>
    public MissionReport? Report { get; private set; }

    /// <summary>Called when the results are about to come.</summary>
    Action? onResults;

    /// <summary>True: the automatic player answers popups, but doesn't fight.</summary>
    bool isIdle;

    /// <summary>Adds an automatic player to the running game.</summary>
    public static AutoPlayer AddToGame(Action? onResults = null, bool isIdle = false, InputDevices device = InputDevices.Both, float skill = 1)
    {
        var owner = new SceneObject(nameof(AutoPlayer));
        owner.KeepAcrossScenes();
        return owner.Add<AutoPlayer>(player =>
        {
            player.onResults = onResults;
            player.isIdle = isIdle;
            player.device = device;
            player.skill = skill;
            player.input = AutoPlayerInput.Create(device, skill);
        });
    }

    static PlayerRudidControllerScript? Drone => PlayerRudidControllerScript.Instance;
    static WeaponScript? CurrentWeapon => Drone?.Get<PlayerWeaponControllerScript>()?.m_Weapon;

    protected override void OnCreated()
    {
        Listen(MessageManagerScript.GameObjectDiedEventList, CountKill);
        Listen(MessageManagerScript.MissionStartEventList, Begin);
        Listen(MessageManagerScript.MissionEndEventList, End);
        if (MissionManagerScript.GetMissionState() == MissionState.InProgress || MissionManagerScript.IsFrozen)
            Begin();   // it takes over a mission that runs already
    }

    void Begin()
    {
        Report = null;
        kills.Clear();
        statistics = new();
        vision = new();
        healthAtStart = Drone?.RudidHealth ?? 0;
        briefing = new();
        UpdateGuns(Drone!);
    }

    /// <summary>Looks at the weapons anew: each challenge of a match brings its own.</summary>
    void UpdateGuns(PlayerRudidControllerScript drone)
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
        Report = new(end, kills, healthAtStart, healthAtStart - (Drone?.RudidHealth ?? 0), statistics);
        After(MissionManagerScript.Instance!.ResultsDelay - ResultsLeadTime, RaiseResults);
    }

    void RaiseResults() => onResults?.Invoke();

    protected override void OnFrame()
    {
        var isPlaying = MissionManagerScript.GetMissionState() == MissionState.InProgress && Time.Scale > 0;
        if (Q_StateManager.self?.IsPopupActive != true)
            popupSeconds = 0;

        if (Q_StateManager.self?.CurrentActivePopup?.Get<GenricLoadingPopUp>() != null)
            input.ReleaseAll();   // the panel's only key leaves the match
        else if (HealthScript.rudidDead)   // a popup asks whether to revive the drone
        {
            if (TryFinishReading())
                AutoPlayerInput.Tap(Key.Escape);
        }
        else if (!isPlaying && Q_StateManager.self?.IsPopupActive == true)
        {
            input.ReleaseAll();
            if (TryFinishReading())
            {
                popupSeconds += ReadingTime;
                AnswerPopup(hasTriedLong: popupSeconds > MaxPopupTime);
            }
        }
        else if (MissionManagerScript.IsFrozen && !isIdle)
            Learn();
        else if (!isPlaying || WaitsForLesson)
            input.ReleaseAll();
        else if (Drone is { m_CameraRef: { } camera } drone)
        {
            textShownSeconds = 0;
            statistics.Update(camera.Get<Camera>()!);
            if (!isIdle)
                Fight(drone, camera);
        }
    }

    /// <summary>Zooms out to aim, and uses the thermal picture in the dark.</summary>
    void AdjustView(PlayerRudidControllerScript drone)
    {
        var isThermalRight = drone.m_FlirActive == MissionManagerScript.Instance!.IsDark;
        if (isThermalRight && !drone.m_ZoomActive)
            return;

        AutoPlayerInput.Tap(isThermalRight ? Key.Z : Key.T);
        nextViewChangeTime = Time.Now + ReadingTime;
    }

    bool TryFinishReading()
    {
        textShownSeconds += Time.SecondsPerFrame;
        if (textShownSeconds < ReadingTime)
            return false;

        textShownSeconds = 0;
        return true;
    }

    /// <summary>Presses a popup's main button. A popup that stays, such as one for a code that nobody knows, is closed at last.</summary>
    void AnswerPopup(bool hasTriedLong)
    {
        if (hasTriedLong)
            AutoPlayerInput.Tap(Key.Escape);
        else if (Game.Current.Controls().FindLast(control => control is Button { Kind: ButtonKind.Main }) is { } answer)
            AutoPlayerInput.Use(answer, device);
    }

    void Fight(PlayerRudidControllerScript drone, SceneObject camera)
    {
        vision.Update(camera.Get<Camera>()!);
        if (carriedWeapons != drone.m_WeaponScriptList)
            UpdateGuns(drone);

        foreach (var carriedGun in guns)
            carriedGun.UpdateCooling();

        WatchForMissiles(drone);
        if (Time.Now >= nextViewChangeTime)
            AdjustView(drone);

        if (target is { Health.TargetValid: false })
        {
            target = null;
            nextNoticeTime = Time.Now + MinReactionTime;
            nextChoiceTime = 0;
        }

        if (Time.Now < nextNoticeTime)   // it hasn't noticed yet that its target has fallen: the hands stay as they are
        {
            input.PauseAiming();
            return;
        }

        if (Time.Now >= nextChoiceTime)
        {
            nextChoiceTime = Time.Now + ChoiceInterval;
            Choose(drone.m_DesiredCameraTargetPos);
        }

        if (TryUseSiren(drone, camera) || TryDropCrane(drone, camera))
            return;

        if (FindTracks() is { } footprint)
        {
            SetFiring(false);
            input.Aim(currentAim: drone.m_DesiredCameraTargetPos, footprint, camera);
        }
        else if (target is null)
        {
            input.SetFiring(false);   // unlike SetFiring(false), leaves isFiring as it is
            input.Aim(currentAim: drone.m_DesiredCameraTargetPos, briefing.WatchedPoint, camera);
        }
        else
            Attack(drone, camera, target);
    }
}
