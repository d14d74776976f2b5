namespace Kestrova.World;

partial class Newsreels
{
    /// <summary>Metres from the sea to the crane's boom.</summary>
    const float BoomHeight = 24.5f;

    /// <summary>The crane lifts a container below its boom, or lets it down.</summary>
    static void HoistContainer(string container, float z, float yaw, float from, float to, float startTime, float duration)
    {
        const float Top = 2.6f;
        var load = ScenePlacement.AddModelAt(container, new(2, from, z), yaw);
        var ropes = load.Child("Ropes", new(0, Top, 0), o => o.AddModel("Ropes"));
        foreach (var model in new[] { load, ropes }.SelectMany(o => o.GetAll<Model>()))
            model.Moves = true;

        Set(0);
        _ = new Tween(load, duration, Set) { Delay = startTime, Curve = Ease.InOut };

        void Set(float share)
        {
            load.Position = load.Position with { Y = from + (to - from) * share };
            ropes.LocalScale = new(1, BoomHeight - Top - load.Position.Y, 1);
        }
    }

    /// <summary>The camera flies from the empty quay to the sea, where three boats come in side by side.</summary>
    static void ShowBoats()
    {
        Velga.Place.Show(Daytime.Dawn);
        for (var i = 0; i < 3; i++)
        {
            var boat = NewsreelActor.AddVehicle("FishingBoat", speed: 4.2f, startTime: 0, (30 + i * 9, -88 - i % 2 * 5), (28 + i * 9, -24 - i % 2 * 3));
            boat.Add<Wake>(wake => { wake.Width = 0.8f; wake.Length = 12; });
            boat.Child("Lamp", new(0, 4.1f, -0.6f)).Add<Glow>(lamp => lamp.Size = 1.6f);
        }

        HoistContainer("RedContainer", z: -5, yaw: 90, from: 2.2f, to: 13, startTime: 0.5f, duration: 7);
        NewsreelActor.AddWalker("Technician", startTime: 6, (10, 4), (26, -9));
        NewsreelActor.AddWalker("Survivor0", startTime: 7, (16, 8), (38, -10));
        AddStanding("Technician", -2, -9, yaw: 120, Clips.Stand);
        CameraFlight.Along(
            new(time: 0, x: 14, z: -2, height: 30, distance: 62, azimuth: 60, fieldOfView: 24),
            new(6, 34, -44, 34, 74, 32, 26),
            new(15, 30, -22, 32, 68, 44, 24));
    }

    /// <summary>The camera flies round the ship below the large crane, and ends with the thermal view of those who work there.</summary>
    static void ShowCranes()
    {
        Velga.Place.Show(Daytime.Night);
        HoistContainer("BlueContainer", z: -5, yaw: 90, from: 15, to: 2.2f, startTime: 0, duration: 10);
        foreach (var (x, z, yaw) in new[] { (-4f, -10f, 170f), (7, -11, 190), (-12, -9, 160), (13, -9, 220) })
            AddStanding("Technician", x, z, yaw, x < 0 ? Clips.Work : Clips.Stand);

        NewsreelActor.AddWalker("Technician", startTime: 0, (-24, -6), (-4, -8), (4, -11));
        NewsreelActor.AddWalker("Technician", startTime: 2, (24, -4), (10, -10));
        var camera = CameraFlight.Along(
            new(time: 0, x: -4, z: -17, height: 40, distance: 84, azimuth: 210, fieldOfView: 22),
            new(15, 0, -14, 34, 70, 140, 19));
        camera.Owner.RunAt(10, () => { camera.Thermal = true; camera.Effects = PictureEffects.ScanLines; });
    }
}
