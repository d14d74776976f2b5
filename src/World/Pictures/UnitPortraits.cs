/*
 * Describes three photographs of posed units and one drawn icon. Take defers its work to a
 * callback that puts down new ground, fills the six places with units, and aims the camera at a
 * point on that ground.
 */
using SkiaSharp;

namespace Kestrova.World;

/// A few of a kind as a drone sees them, for the card of the mission that introduces them.
[Templates]
static class UnitPortraits
{
    const int Width = 480, Height = 320;

    static readonly Vector2[] places =
        [new(-1.9f, .5f), new(-.4f, -1.2f), new(1.5f, -.3f), new(.3f, 1.3f), new(2.9f, 1.4f), new(-2.9f, -1.5f)];

    static readonly PictureRecipe[] all =
    [
        Take("roamers", Clips.Lurch, "Infected0", "Infected1", "Infected2"),
        Take("sprinters", Clips.Sprint, "Sprinter"),
        Take("survivors", Clips.Stroll, "Survivor0", "Survivor1", "Survivor2"),
        new("UnitIntroImages/intro_placeholder", Width, Height, canvas =>
        {
            using var pen = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 1, Color = Look.Text3 };
            canvas.Translate((Width - Height) / 2f, 0);
            canvas.Scale(Height / 24f);
            canvas.DrawPath(Icons.Find("objective"), pen);
        }),
    ];

    static PictureRecipe Take(string name, string clip, params string[] units) =>
        PictureRecipe.OfScene($"UnitIntroImages/{name}", Width, Height, () =>
        {
            var ground = Game.Current.Drawing.Ground = new();
            // Names repeat when there are fewer than places: three names appear twice each, a
            // single one six times. The product is taken before the remainder, so i = 2 gives 150
            // + 74 % 50 = 174; the values stay between 150 and 198.
            for (var i = 0; i < places.Length; i++)
                Troops.Unit(units[i % units.Length], places[i].X, places[i].Y, 150 + i * 37 % 50, clip: clip);
            Stand.Camera(ground.On(0, 0, .9f), height: 22, away: 26, azimuth: 180, fieldOfView: 8);
        });
}
