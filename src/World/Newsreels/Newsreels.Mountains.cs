namespace Kestrova.World;

partial class Newsreels
{
    /// <summary>The camera follows a truck through falling snow, past the tower to two huts. People with shovels step aside.</summary>
    static void ShowPass()
    {
        Oster.Place.Show(Daytime.Dawn, Weather.Snowfall);
        Game.Current.Drawing.Atmosphere = Game.Current.Drawing.Atmosphere with { Wind = new(0.7f, 0, 0.3f) };   // or it blows out of the picture
        foreach (var x in new[] { -16, 4, 24 })   // between camera and road; the flakes vanish 8 m below the road
            ScenePlacement.AddEffect<Snowfall>(Ground.PointAt(x, -12) with { Y = Ground.HeightAt(x, 8) - 8 }, snow =>
            {
                snow.Flakes = 900;
                snow.Width = 30;
            });

        NewsreelActor.AddVehicle("ReliefTruck", speed: 3.6f, startTime: 0, (36, -11), (17, 2), (-6, 8), (-30, 9.4f));
        foreach (var (i, x) in new[] { 16f, 8, 0, -9, -15 }.Index())
        {
            var road = Oster.Road.ZAt(x);
            var side = i % 2 * 2 - 1;
            NewsreelActor.AddActor(i % 2 == 0 ? "Technician" : "Survivor1", speed: 1.2f, startTime: 3 + i * 1.6f, Clips.Stroll, Clips.Work,
                (x, road + side * 1.5f), (x - 1, road + side * 5));
        }

        AddLitDoor(-26, 28, yaw: 160);
        AddLitDoor(-12, 28, yaw: 190);
        CameraFlight.Along(
            new(time: 0, x: 26, z: -2, height: 34, distance: 66, azimuth: 170, fieldOfView: 22),
            new(8, 2, 8, 32, 64, 178, 22),
            new(15, -17, 18, 30, 62, 186, 22));
    }

    /// <summary>Three dishes that no longer turn, and a couple who dance before a hut.</summary>
    static void ShowRadio()
    {
        Oster.Place.Show(Daytime.Night);
        foreach (var (x, z, yaw) in new[] { (28f, 4f, 20f), (38, 5, 60), (48, 3, 110) })
            AddStanding("Radar", x, z, yaw).Find("Dish")!.Get<Spin>()!.Speed = 0;

        AddLitDoor(-26, 28, yaw: 160);
        var couple = new SceneObject("Couple") { Position = Ground.PointAt(-23, 19.5f) };
        couple.Add<Spin>(spin => spin.Speed = 75);
        foreach (var side in Shapes.Sides.Both)
            couple.Child("Dancer", new(0, 0, side * 0.42f), dancer =>
            {
                dancer.AddModel(side > 0 ? "Survivor2" : "Survivor0");
                dancer.Get<Animator>()!.InitialClip = Clips.Stroll;
                dancer.LocalRotation = Turn.Yaw(side > 0 ? 180 : 0);
            });

        CameraFlight.Along(
            new(time: 0, x: 38, z: 4, height: 66, distance: 100, azimuth: 186, fieldOfView: 20),
            new(5, 30, 6, 58, 92, 184, 20),
            new(11, -22, 22, 24, 50, 176, 18),
            new(15, -23, 21, 20, 42, 170, 16));
    }

    /// <summary>Adds light that falls out of a hut's door onto the snow.</summary>
    static void AddLitDoor(float x, float z, float yaw)
    {
        var front = Vector3.Transform(new Vector3(0, 0, 4.2f), Turn.Yaw(yaw));
        ScenePlacement.AddEffect<Glow>(Ground.PointAt(x + front.X, z + front.Z, 2), lamp =>
        {
            lamp.Size = 2.2f;
            lamp.Strength = 0.9f;
        });
        Ground.Stain(new(x + front.X * 1.5f, z + front.Z * 1.5f, 3, 3), 0xffc070, 0.6f);
    }
}
