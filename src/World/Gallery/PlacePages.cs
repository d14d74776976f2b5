namespace Kestrova.World;

/// <summary>Each place with troops in it, as a player would meet them.</summary>
[InitializedAtStart]
static class PlacePages
{
    static readonly (string Name, Func<Camera> Show)[] places =
    [
        ("sadir", () => ShowSadir()), ("convoy", ShowConvoy), ("lomna", ShowLomna), ("oster", ShowOster), ("velga", ShowVelga),
        ("karvel", ShowKarvel),
        ("sadir-near", () => ShowSadir(-19, 5, fieldOfView: 1.6f)), ("sadir-far", () => ShowSadir(0, 2, fieldOfView: 14)),
    ];

    static readonly Scene[] pages =
    [
        .. places.Select(place => new Scene($"Gallery/{place.Name}", () => place.Show())),
        .. places.Select(place => new Scene($"Gallery/{place.Name}-thermal", () => place.Show().Thermal = true)),
    ];

    static Ground Ground => Game.Current.Drawing.Ground!;

    static Camera ShowSadir(float x = 0, float z = 2, float fieldOfView = 5)
    {
        Sadir.Place.Show(Daytime.Day);
        ScenePlacement.AddTank("Tank", -2, -4.4f, yaw: 92, turret: 28).Add<DrivingDust>();
        ScenePlacement.AddModel("Technical", 15, 0.9f, yaw: -86);
        ScenePlacement.AddModel("Truck", -27, 2.2f, yaw: 96);
        ScenePlacement.AddModel("TroopCarrier", 33, -7.2f, yaw: 88);
        ScenePlacement.AddModel("Technical", 5, 24, yaw: 172);
        ScenePlacement.AddModel("AntiAirGun", -31, 15.5f, yaw: 120);
        for (var i = 0; i < 3; i++)
            ScenePlacement.AddModel("Sandbags", -33.5f + i * 3.6f, 12.2f, yaw: 0);

        ScenePlacement.AddSquad(9, -6, yaw: 265, count: 7, Clips.Run);
        ScenePlacement.AddSquad(-12, 6, yaw: 100, count: 6, Clips.Walk);
        ScenePlacement.AddSquad(5, 36, yaw: 180, count: 5, Clips.Walk);
        ScenePlacement.AddModel("RocketSoldier", 12, 6, yaw: 215, animation: Clips.AimRocketLauncher);
        ScenePlacement.AddModel("Gunner", 14, -13.4f, yaw: 200, animation: Clips.Aim);
        ScenePlacement.AddModel("Rifleman", -3.6f, 14, yaw: 170, animation: Clips.Kneel);
        ScenePlacement.AddModel("Rifleman", -6, 13.2f, yaw: 170, animation: Clips.Aim);
        ScenePlacement.AddModel("Technician", -24, 6.2f, yaw: 40, animation: Clips.Stroll);
        ScenePlacement.AddModel("Technician", -22, 7, yaw: 220);
        ScenePlacement.AddModel("Rifleman", 3.4f, -12, yaw: 0, animation: Clips.FallBack);
        ScenePlacement.AddModel("Rifleman", 1, 7, yaw: 70, animation: Clips.FallForward);
        Vector3 aim = new(-0.35f, 0, -1);
        // A negative age holds an effect at its first moment.
        ScenePlacement.AddAgedEffect<MuzzleFlash>(Ground.PointAt(13.5f, -15.2f, 1.5f), age: -1, f => f.Size = 0.7f, aim);
        for (var i = 0; i < 3; i++)
            ScenePlacement.AddAgedEffect<Tracer>(Ground.PointAt(11 - i * 5, -23 - i * 12, 1.6f), 1, _ => { }, aim);

        return GalleryCamera.Create(Ground.PointAt(x, z), height: 430, distance: 430, azimuth: 205, fieldOfView);
    }

    internal static Camera ShowConvoy()
    {
        Sadir.Place.Show(Daytime.Day);
        var road = Sadir.Road;
        ScenePlacement.AddTank("Tank", -30, road.ZAt(-30), yaw: 88, turret: 35);
        ScenePlacement.AddModel("Technical", -19.5f, road.ZAt(-19) + 2.8f, yaw: 60);
        AddBurningWreck("Truck", -10, road.ZAt(-10) + 0.4f, yaw: 97, fire: 1.8f);
        ScenePlacement.AddModel("TroopCarrier", 0.5f, road.ZAt(0) + 3.4f, yaw: 62);
        ScenePlacement.AddModel("Truck", 12.5f, road.ZAt(12) - 1.4f, yaw: 118);
        ScenePlacement.AddModel("Truck", 24, road.ZAt(24), yaw: 94);
        ScenePlacement.AddTank("HeavyTank", 35, road.ZAt(35), yaw: 93, turret: -30);
        AddBurningWreck("RedCar", 19, road.ZAt(19) + 7, yaw: 200, fire: 1.1f);
        (float, float, float)[] craters = [(-10, 0, 8), (7, -5, 7.5f), (-24, 10, 4), (18, 7, 5), (-20, -9, 3.5f)];
        foreach (var (x, beside, radius) in craters)
            Ground.Crater(Ground.PointAt(x, road.ZAt(x) + beside), radius, x * 9);

        ScenePlacement.AddSquad(3, -12, yaw: 200, count: 6, Clips.Run);
        ScenePlacement.AddSquad(17, 13, yaw: 20, count: 6, Clips.Run);
        ScenePlacement.AddSquad(-20, 8, yaw: 330, count: 5, Clips.Run);
        for (var i = 0; i < 6; i++)
            ScenePlacement.AddModel("Rifleman", 1 + i * 2.6f, road.ZAt(8) + (i % 2 * 2 - 1) * (3.5f + i * 0.6f), i * 70, animation: Clips.Blown);

        ScenePlacement.AddAgedEffect<Explosion>(Ground.PointAt(7, road.ZAt(7) - 3.5f, 0.3f), -0.74f, e => e.Size = 2.4f);
        ScenePlacement.AddAgedEffect<Explosion>(Ground.PointAt(-25, road.ZAt(-25) + 10, 0.2f), -0.58f, _ => { });
        ScenePlacement.AddAgedEffect<Explosion>(Ground.PointAt(30, road.ZAt(30) - 8, 0.2f), -0.9f, _ => { });
        for (var i = 0; i < 4; i++)
            ScenePlacement.AddAgedEffect<Tracer>(Ground.PointAt(-3.6f - i * 4, -19.6f - i * 9, 4.2f + i * 3), 1, _ => { }, new(-0.4f, 0.3f, -0.9f));

        return GalleryCamera.Create(Ground.PointAt(3, 0), height: 400, distance: 460, azimuth: 232, fieldOfView: 4.7f);
    }

    static Camera ShowLomna()
    {
        Lomna.Place.Show(Daytime.Day);
        ScenePlacement.AddModelAt("HeavyTank", new(6, 1.15f, 6.6f), yaw: 223, turret: -23);
        ScenePlacement.AddModel("TroopCarrier", 17.5f, 18.5f, yaw: 225);
        ScenePlacement.AddModel("Truck", 27, 29.5f, yaw: 222);
        ScenePlacement.AddModel("Technical", -21, -20.5f, yaw: 222);
        ScenePlacement.AddSquad(-14, -12, yaw: 45, count: 5, Clips.Run, GetDeckHeight);
        ScenePlacement.AddSquad(10, 20, yaw: 210, count: 6, Clips.Walk, GetDeckHeight);
        ScenePlacement.AddSquad(32, 24, yaw: 250, count: 5, Clips.Walk);
        ScenePlacement.AddModelAt("Helicopter", new(-13, 17, -4), yaw: 118).Rotation *= Turn.Euler(6, 0, 0);
        ScenePlacement.AddModel("RocketSoldier", -17, -7, yaw: 30, animation: Clips.AimRocketLauncher);
        ScenePlacement.AddModel("Gunner", -13.5f, -15, yaw: 40, animation: Clips.Kneel);
        ScenePlacement.AddAgedEffect<MuzzleFlash>(new(3.6f, 3, 1.4f), -1, f => f.Size = 1.8f, new(-0.35f, 0, -0.94f));
        return GalleryCamera.Create(new(0, 1, 2), height: 440, distance: 420, azimuth: 150, fieldOfView: 5.6f);

        static float? GetDeckHeight(float x, float z) =>
            new MapRectangle(Lomna.Bridge.X, Lomna.Bridge.Z, 4.6f, 24, Lomna.BridgeYaw).Contains(x, z) ? Lomna.Bridge.Y : null;
    }

    static Camera ShowOster()
    {
        Oster.Place.Show(Daytime.Day);
        ScenePlacement.AddTank("HeavyTank", -16, 8, yaw: 94, turret: -40).Add<DrivingDust>();
        ScenePlacement.AddModel("TroopCarrier", 0, 7.4f, yaw: 96);
        ScenePlacement.AddModel("Truck", 15, 1.2f, yaw: 110);
        ScenePlacement.AddModel("MissileLauncher", 20, 15, yaw: 200);
        ScenePlacement.AddModel("Technical", -34, 9.5f, yaw: 92);
        ScenePlacement.AddSquad(-6, 2, yaw: 110, count: 6, Clips.Run);
        ScenePlacement.AddSquad(6, 13, yaw: 250, count: 5, Clips.Walk);
        ScenePlacement.AddSquad(-20, 19, yaw: 180, count: 5, Clips.Walk);
        ScenePlacement.AddModel("Gunner", 8, 18.6f, yaw: 200, animation: Clips.Aim);
        ScenePlacement.AddModel("Technician", 24, 12, yaw: 90);
        return GalleryCamera.Create(Ground.PointAt(2, 9), height: 360, distance: 500, azimuth: 200, fieldOfView: 5.4f);
    }

    static Camera ShowVelga()
    {
        Velga.Place.Show(Daytime.Day);
        ScenePlacement.AddModelAt("Gunboat", new(22, 0.1f, -36), yaw: 75).Add<Cruise>(c => c.Speed = 7).Owner.Add<Wake>();
        ScenePlacement.AddModelAt("Gunboat", new(34, 0.1f, -17.5f), yaw: 92).Child("Fire", new(0, 1.9f, 0))
            .Add<Fire>(f => { f.Size = 0.95f; f.PrewarmSeconds = 9; });
        ScenePlacement.AddModel("Truck", 14, 0, yaw: 90);
        ScenePlacement.AddModel("Truck", -24, 2, yaw: 268);
        ScenePlacement.AddModel("Technical", 7, 8, yaw: 150);
        ScenePlacement.AddModel("MissileLauncher", 23, 6, yaw: 250);
        ScenePlacement.AddTank("Tank", -37, 6, yaw: 100, turret: -120);
        ScenePlacement.AddSquad(2, 4, yaw: 90, count: 6, Clips.Run);
        ScenePlacement.AddSquad(-12, 10, yaw: 180, count: 6, Clips.Walk);
        ScenePlacement.AddSquad(30, 0, yaw: 270, count: 6, Clips.Walk);
        ScenePlacement.AddModel("Technician", 17, 3.4f, yaw: 0);
        ScenePlacement.AddModel("Technician", 18, 4.6f, yaw: 200);
        for (var i = 0; i < 5; i++)
            ScenePlacement.AddModel("Rifleman", -2 + i * 2, -9 + i % 2, yaw: 180, animation: Clips.Aim);

        return GalleryCamera.Create(new(-2, 2, 0), height: 440, distance: 420, azimuth: 170, fieldOfView: 6.4f);
    }

    static Camera ShowKarvel()
    {
        Karvel.Place.Show(Daytime.Night);
        AddBurningWreck("Technical", -12, -2, yaw: 92, fire: 0.9f);
        AddBurningWreck("Truck", 22, 2.5f, yaw: 80, fire: 1.1f);
        ScenePlacement.AddEffect<Fire>(Ground.PointAt(36, 18, 6), f =>
        {
            f.Size = 0.9f;
            f.Smoke = 0.6f;
            f.PrewarmSeconds = 9;
        });
        ScenePlacement.AddTank("Tank", 6, -2, yaw: 275, turret: 20);
        ScenePlacement.AddModel("TroopCarrier", -24, 2, yaw: 95);
        var random = Game.Current.Random;
        for (var i = 0; i < 22; i++)
            ScenePlacement.AddModel($"Infected{i % 3}", -8 + random.NextSingle() * 28, -6 + random.NextSingle() * 13,
                yaw: 240 + random.NextSingle() * 60, animation: Clips.Lurch);

        for (var i = 0; i < 5; i++)
            ScenePlacement.AddModel("Marine", -18 - i % 2 * 1.4f, -5 + i * 2.2f, yaw: 90, animation: i % 2 == 0 ? Clips.Aim : Clips.Kneel);

        ScenePlacement.AddModel("MarineGunner", -16, 4, yaw: 92, animation: Clips.Aim);
        for (var i = 0; i < 3; i++)
            ScenePlacement.AddAgedEffect<MuzzleFlash>(Ground.PointAt(-15.5f - i % 2 * 1.4f, -5 + i * 4.4f, 1.6f), -1, f => f.Size = 0.8f, Vector3.UnitX);

        for (var i = 0; i < 6; i++)
            ScenePlacement.AddAgedEffect<Tracer>(Ground.PointAt(-8.5f + i * 4.2f, -5 + i % 3 * 4.5f, 1.6f), 1, _ => { }, Vector3.UnitX);

        return GalleryCamera.Create(Ground.PointAt(-1, 1), height: 420, distance: 420, azimuth: 200, fieldOfView: 5.6f);
    }

    static void AddBurningWreck(string name, float x, float z, float yaw, float fire) =>
        ScenePlacement.AddModel(name, x, z, yaw).Add<Wreck>(w => { w.FireSize = fire; w.SecondsAlreadyBurning = 12; });
}
