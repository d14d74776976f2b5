namespace Kestrova.World;

partial class Newsreels
{
    const float KerbZ = 3.4f;

    /// <summary>A bus with two late passengers. Behind it the street lamps go on.</summary>
    static void ShowBus()
    {
        Karvel.Place.Show(Daytime.Day);   // nothing is lit yet
        var dusk = Karvel.Place.DayAtmosphere.WithDaytime(Daytime.Dusk);
        Game.Current.Drawing.Atmosphere = dusk with { SunColour = dusk.SunColour * new Vector3(1.25f, 0.85f, 0.6f) };
        NewsreelActor.AddVehicle("Bus", speed: 5, startTime: 8.5f, (-22, KerbZ), (60, KerbZ)).Add<Headlights>(lights => lights.Size = new(2.4f, 2.4f, 10));
        foreach (var (i, x) in new[] { -38f, -41 }.Index())
        {
            var passenger = NewsreelActor.AddActor($"Survivor{i}", speed: 1.9f, startTime: i * 0.8f, Clips.Stroll, Clips.Stand, (x, 8), (-30, 6.6f), (-23.5f, 5.2f));
            passenger.RunAt(8, () => passenger.Active = false);
        }

        foreach (var lamp in FindThings("Lamp").Where(lamp => MathF.Abs(lamp.Position.Z) < 9 && lamp.Position.X < 30))
            lamp.RunAt(9.5f + MathF.Max(0, lamp.Position.X + 40) / 11, () => lamp.Child("Light", new(0, 6.2f, 1.5f)).Add<Glow>(light => light.Reach = 11));

        CameraFlight.Along(
            new(time: 0, x: -46, z: 0, height: 40, distance: 90, azimuth: 262, fieldOfView: 22),
            new(6, -28, 4, 22, 44, 285, 17),
            new(8.5f, -22, 4, 22, 46, 280, 17),
            new(15, 2, 2, 34, 74, 256, 22));
    }

    /// <summary>The camera flies over ruins and lamps to the one window behind which somebody works.</summary>
    static void ShowLamp()
    {
        Karvel.Place.Show(Daytime.Night);
        Vector3 window = new(14, 7.6f, 12.4f);
        ScenePlacement.AddEffect<Glow>(window, light => { light.Size = 2.4f; light.Strength = 0.35f; });
        var doctor = new SceneObject("Doctor") { Position = window - new Vector3(0.2f, 0.62f, 0.02f) };
        doctor.AddModel("DoctorAtWindow");
        doctor.GetAll<Model>().ForEach(model => model.Moves = true);
        _ = new Tween(doctor, 1.6f, t => doctor.Position = doctor.Position with { X = window.X - 0.2f + 0.4f * t })
        {
            Delay = 9, Runs = -1, Yoyo = true, Curve = Ease.InOut,
        };
        CameraFlight.Along(
            new(time: 0, x: -40, z: 20, height: 60, distance: 130, azimuth: 200, fieldOfView: 20),
            new(7, 0, 0, 52, 110, 190, 18),
            new(13, window, 13, 52, 200, 5.5f));
    }
}
