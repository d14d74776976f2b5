namespace Kestrova.World;

/// The player's drone. He never sees it, but through it.
[Templates]
static class Drone
{
    /// Metres that the aim goes for a drag across the screen while zoomed.
    const float ZoomDrag = 60;

    static readonly Template template = new("Rudid/PlayerRudid_Prefab", drone =>
    {
        (drone.Tag, drone.Layer) = (Player.Tag, (int)LayerType.Zuvez);
        drone.Add<BoxCollider>(box => box.Size = new(15, 2, 8));
        drone.Add<HealthScript>(health => health.m_KeepActiveOnDead = true);   // it carries the camera
        drone.Add<PlayerProjLeadScript>();
        drone.Add<PlayerWeaponControllerScript>(weapons => weapons.flareTemplate = Flares.Weapon);
        if (PersistentDataManager.playerData != null && PersistentDataManager.GetSelectedRudid()?.CanHide == true)
            drone.Add<RudidStealthFunctionality>();
        var (eye, aim) = (drone.Child("Camera", build: BuildEye), drone.Child("Aim", build: BuildAim));
        var follower = drone.Child("KillCamera", build: BuildFollower);
        drone.Add<PlayerRudidControllerScript>(control =>
        {
            (control.m_CameraRef, control.m_ZoomDragSpeed) = (eye, ZoomDrag);
            (control.unitsInArea, control.StealthunitsInArea) = (aim.Get<UnitsInArea>(), aim.GetBelow<StealthUnitArea>());
            control.m_StaticSound = drone.Child("Static").Voice<GameSoundScript>("hit_static");
            control.FollowCam = control.unitsInArea!.followCam = follower.Get<FollowCamera>();
        });
        drone.Add<PlayerKeysScript>();
        drone.Add<FlightRecorder>();
        drone.Child("FLIRStatus", build: o => o.Add<FLIRStatusCheck>());
    });

    /// With the points from which shots leave. +X is on the left of the picture.
    static void BuildEye(SceneObject eye)
    {
        eye.Add<Camera>(camera => camera.FieldOfView = 5);
        eye.Add<LookAtScript>();
        eye.Add<CockpitSounds>();
        eye.Add<MissionVOScript>(Speak);
        eye.Child("Raycaster");
        eye.Child("LowerCenter", new(0, -1.6f, 2));
        eye.Child("LeftWing", new(5, -1, 2));
        eye.Child("RightWing", new(-5, -1, 2));
    }

    static void Speak(MissionVOScript radio)
    {
        static Sound? Voice(string mood) => Resources.Sound($"Sounds/radio_{mood}");
        var (report, urgent, pleased, grave) = (Voice("report"), Voice("urgent"), Voice("pleased"), Voice("grave"));
        (radio.MissionStartVOSounds, radio.MissionEndSuccessVOSounds, radio.EnemyDeathVOSounds) = (report, pleased, Voice("short"));
        (radio.MissionEndFailMissionVOSounds, radio.MissionEndFailRudidDestroyedVOSounds) = (grave, grave);
        (radio.FriendlyKilledByPlayerVOSounds, radio.FriendlyHitByPlayerVOSounds, radio.RudidHitVOSounds) = (grave, urgent, urgent);
        (radio.AAShot, radio.ScudShot, radio.EnemyTank, radio.EnemyHelicopter, radio.EnemyVIP) = (urgent, urgent, report, report, urgent);
    }

    static void BuildAim(SceneObject aim)
    {
        aim.Layer = Layers.Number("Trigger");
        AddVolume(aim);
        var ring = aim.Child("Ring", build: o =>
        {
            o.Add<AimRing>();
            o.Add<FlirParticleColorScript>();
        });
        aim.Add<UnitsInArea>(area => area.rend = ring);
        AddVolume(aim.Child("Watch")).Add<StealthUnitArea>(area => area.CheckStealthEnemy = true);
        Specials.AddTo(aim);
    }

    static SceneObject AddVolume(SceneObject o) =>
        o.Add<CapsuleCollider>(volume => (volume.IsTrigger, volume.Height) = (true, 80)).Owner;

    static void BuildFollower(SceneObject follower)
    {
        var camera = follower.Add<Camera>(c => (c.On, c.Order) = (false, 1));
        follower.Add<FollowCamera>(f => f.cam = camera);
    }
}
