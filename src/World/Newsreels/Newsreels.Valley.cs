namespace Kestrova.World;

partial class Newsreels
{
    /// <summary>The camera flies over the bridge and the fields to the granary, which eight marines and a farmer guard.</summary>
    static void ShowGranary()
    {
        Lomna.Place.Show(Daytime.Day);
        for (var i = 0; i < 8; i++)
        {
            var x = 57 + i * 3.2f;
            if (i % 2 == 0)
                AddStanding("Gabions", x + 1.6f, -4, yaw: 0);

            AddStanding(i == 3 ? "MarineGunner" : "Marine", x, -1.8f, yaw: 180, i % 3 == 0 ? Clips.Kneel : Clips.Idle);
        }

        NewsreelActor.AddWalker("Survivor0", startTime: 0, (57, 0.8f), (79, 0.8f), (63, 0.8f), (79, 0.8f));
        NewsreelActor.AddVehicle("Delivery", speed: 3, startTime: 5, (96, 27), (84, 25), (77, 18));
        CameraFlight.Along(
            new(time: 0, x: 1, z: 1, height: 44, distance: 100, azimuth: 190, fieldOfView: 22),
            new(7, 54, 3, 36, 84, 196, 22),
            new(15, 68, 3, 26, 56, 190, 20));
    }

    /// <summary>The camera flies from the river to the green, where carpenters are at work on the tower.</summary>
    static void ShowBell()
    {
        Lomna.Place.Show(Daytime.Dusk);
        var tower = new SceneObject("Scaffold") { Position = Ground.PointAt(-72, -30), Rotation = Turn.Yaw(220) };
        tower.Child("Hole", new(0, 6.9f, 2.56f), hole => hole.AddModel("BoardedHole"));
        tower.Child("Ladder", new(0, 0, 4.1f), ladder => ladder.AddModel("Ladder").LocalRotation = Turn.Euler(-14, 0, 0));
        foreach (var (height, z) in new[] { (5.2f, 3.35f), (2.4f, 4.05f) })
            tower.Child("Carpenter", new(0, height, z), man =>
            {
                man.AddModel("Technician");
                man.Get<Animator>()!.InitialClip = Clips.Work;
                man.LocalRotation = Turn.Yaw(180);
            });

        NewsreelActor.AddWalker("Survivor2", startTime: 2, (-60, -40), (-78, -42));
        NewsreelActor.AddWalker("Survivor1", startTime: 0, (-86, -46), (-74, -40));
        CameraFlight.Along(
            new(time: 0, x: -70, z: 30, height: 36, distance: 80, azimuth: 190, fieldOfView: 22),
            new(7, -70, -20, 34, 70, 215, 22),
            new(15, -72, -30, 32, 46, 214, 20));
    }
}
