namespace Kestrova.World;

partial class Newsreels
{
    const float Kerb = 3.4f;

    /// A bus with two late passengers. Behind it the street lamps go on.
    static void ShowBus()
    {
        Karvel.Place.Show(Daytime.Day);   // nothing is lit yet
        Game.Current.Drawing.Atmosphere = Karvel.Place.Day.At(Daytime.Dusk);
        Extra.Drives("Bus", 5, 8.5f, (-22, Kerb), (60, Kerb)).Add<Headlights>(lights => lights.Size = new(2.4f, 2.4f, 10));
        foreach (var (i, x) in new[] { -38f, -41 }.Index())
        {
            var passenger = Extra.Acts($"Survivor{i}", 1.9f, i * .8f, Clips.Stroll, Clips.Stand, (x, 8), (-30, 6.6f), (-23.5f, 5.2f));
            passenger.At(8, () => passenger.Active = false);
        }
        foreach (var lamp in Things("Lamp").Where(lamp => MathF.Abs(lamp.Position.Z) < 9 && lamp.Position.X < 30))
            lamp.At(9.5f + MathF.Max(0, lamp.Position.X + 40) / 11, () => lamp.Child("Light", new(0, 6.2f, 1.5f)).Add<Glow>(light => light.Reach = 11));
        Flight.Along(new(0, -52, 0, 40, 90, 262, 22), new(7, -25, 3, 30, 62, 250, 21), new(15, -2, 2, 34, 74, 256, 22));
    }

    /// Over ruins and lamps to the one window behind which somebody works.
    static void ShowLamp()
    {
        Karvel.Place.Show(Daytime.Night);
        Vector3 window = new(13.4f, 8.2f, 11);
        Flight.Along(new(0, -40, 20, 60, 130, 200, 20), new(7, 0, 0, 52, 110, 190, 18), new(15, window, 22, 60, 186, 7));
    }
}
