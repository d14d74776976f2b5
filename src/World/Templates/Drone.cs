namespace Kestrova.World;

/// <summary>The player's drone. Players never see it: they look through it.</summary>
[InitializedAtStart]
static class Drone
{
    /// <summary>Metres that the aim goes for a drag across the screen while zoomed.</summary>
    const float ZoomDragDistance = 60;

    static readonly Template template = new("Rudid/PlayerRudid_Prefab", drone =>
    {
        drone.Tag = Player.Tag;
        drone.Layer = (int)LayerType.Zuvez;
        drone.Add<BoxCollider>(box => box.Size = new(15, 2, 8));
        drone.Add<HealthScript>(health => health.m_KeepActiveOnDead = true);   // it carries the camera
        drone.Add<PlayerProjLeadScript>();
        drone.Add<PlayerWeaponControllerScript>(weapons => weapons.flareTemplate = Flares.Weapon);
        if (PersistentDataManager.playerData != null && PersistentDataManager.GetSelectedRudid()?.CanHide == true)
            drone.Add<RudidStealthFunctionality>();

        var eye = drone.Child("Camera", build: BuildEye);
        var aim = drone.Child("Aim", build: BuildAim);
        var follower = drone.Child("KillCamera", build: BuildFollower);
        drone.Add<PlayerRudidControllerScript>(control =>
        {
            control.m_CameraRef = eye;
            control.m_ZoomDragSpeed = ZoomDragDistance;
            control.unitsInArea = aim.Get<UnitsInArea>();
            control.StealthunitsInArea = aim.GetBelow<StealthUnitArea>();
            control.m_StaticSound = drone.Child("Static").AddCockpitSound<GameSoundScript>("hit_static");
            control.FollowCam = follower.Get<FollowCamera>();
            control.unitsInArea!.followCam = control.FollowCam;
        });
        drone.Add<PlayerKeysScript>();
        drone.Add<FlightRecorder>();
        drone.Child("FLIRStatus", build: o => o.Add<FLIRStatusCheck>());
    });

    /// <summary>Builds the camera, and the points from which shots leave. +X is on the left of the picture.</summary>
    static void BuildEye(SceneObject eye)
    {
        eye.Add<Camera>(camera => camera.FieldOfView = 5);
        eye.Add<LookAtScript>();
        eye.Add<CockpitSounds>();
        eye.Add<MissionVOScript>(SetRadioLines);
        eye.Child("Raycaster");
        eye.Child("LowerCenter", new(0, -1.6f, 2));
        eye.Child("LeftWing", new(5, -1, 2));
        eye.Child("RightWing", new(-5, -1, 2));
    }

    static void SetRadioLines(MissionVOScript radio)
    {
        static RadioLines Lines(string about, string mood, int count = 4, float afterSilence = 0) =>
            new(Resources.Sound($"Sounds/radio_{mood}"), about, count, afterSilence);
        radio.MissionStartVOSounds = Lines("Start", "report");
        radio.MissionEndSuccessVOSounds = Lines("Won", "pleased");
        radio.MissionEndFailMissionVOSounds = Lines("Lost", "grave");
        radio.MissionEndFailRudidDestroyedVOSounds = Lines("DroneLost", "grave");
        radio.EnemyDeathVOSounds = Lines("Kill", "short", afterSilence: 25);
        radio.FriendlyKilledByPlayerVOSounds = Lines("OwnKilled", "grave");
        radio.FriendlyHitByPlayerVOSounds = Lines("OwnHit", "urgent", afterSilence: 8);
        radio.RudidHitVOSounds = Lines("Hit", "urgent", afterSilence: 8);
        radio.AAShot = Lines("Missile", "urgent");
        radio.ScudShot = Lines("Rocket", "urgent");
        radio.EnemyTank = Lines("Tank", "report", 1);
        radio.EnemyHelicopter = Lines("Helicopter", "report", 1);
        radio.EnemyVIP = Lines("Marshal", "urgent", 1);
        radio.MissionLine = Resources.Sound("Sounds/radio_report");
    }

    static void BuildAim(SceneObject aim)
    {
        aim.Layer = Layers.IndexOf("Trigger");
        AddVolume(aim);
        var ring = aim.Child("Ring", build: o =>
        {
            o.Add<GroundRing>();
            o.Add<FlirParticleColorScript>();
        });
        aim.Add<UnitsInArea>(area => area.rend = ring);
        AddVolume(aim.Child("Watch")).Add<StealthUnitArea>(area => area.CheckStealthEnemy = true);
        SpecialWeapons.AddTo(aim);
    }

    static SceneObject AddVolume(SceneObject o) =>
        o.Add<CapsuleCollider>(volume => { volume.IsTrigger = true; volume.Height = 80; }).Owner;

    static void BuildFollower(SceneObject follower)
    {
        var camera = follower.Add<Camera>(c => { c.On = false; c.Order = 1; });
        follower.Add<FollowCamera>(f => f.cam = camera);
    }
}
