using Engine.Desktop;
using Kestrova.World;
using SkiaSharp;

namespace Desktop.Tests;

/// <summary>Pictures of the window, drawn without a screen.</summary>
[Collection(Offscreen.CollectionName)]
public sealed class PictureTests : IDisposable
{
    const int Width = 640;
    const int Height = 360;
    const float PixelsPerMetre = Height / 40f;   // in the view of LookDown

    readonly Game game = new();
    readonly DesktopHost host;

    public PictureTests()
    {
        host = new(game, "Test", Width, Height);
        game.Drawing.Ground = new();
    }

    public void Dispose()
    {
        host.Dispose();
        game.Dispose();
    }

    /// <summary>Adds a camera that looks down on the middle of the land. The picture shows 40 m from bottom to top.</summary>
    static void LookDown(Action<Camera>? set = null)
    {
        var eye = new SceneObject("Camera") { Position = new(0, 400, -60) };
        eye.LookAt(default);
        eye.Add<Camera>(c =>
        {
            c.FieldOfView = 5.7f;
            set?.Invoke(c);
        });
    }

    SKBitmap Draw(float interpolation = 1)
    {
        host.Renderer.Draw(game, interpolation);
        host.Renderer.Draw(game, interpolation);   // edges are smooth from the second picture on
        return Snapshot.Take(host.Window.Gl, Width, Height);
    }

    [Fact]
    public void A_thing_is_drawn_where_it_is_between_two_frames()
    {
        game.Drawing.Detail = Detail.Full;   // with less detail, shadows are a frame late
        LookDown();
        var tank = new SceneObject("Tank").AddModel("Tank");
        game.Step();
        tank.Position += new Vector3(16, 0, 0);
        game.Step();

        var places = new[] { 0, 0.5f, 1 }.Select(interpolation => MiddleOfTank(Draw(interpolation))).ToArray();
        Assert.Equal((places[0] + places[2]) / 2, places[1], 2f);
        Assert.Equal(16 * PixelsPerMetre, MathF.Abs(places[2] - places[0]), 4f);
    }

    static float MiddleOfTank(SKBitmap picture) => (float)(
        from x in Enumerable.Range(0, Width)
        from y in Enumerable.Range(0, Height)
        where picture.GetPixel(x, y).Green < 90
        select x).Average();

    [Fact]
    public void Each_camera_has_its_part_of_the_window_and_its_own_view()
    {
        LookDown(c => c.Viewport = new(0, 0, 0.5f, 1));
        LookDown(c => { c.Viewport = new(0.5f, 0, 0.5f, 1); c.Thermal = true; });
        game.Step();
        var picture = Draw();
        Assert.All([10, 310], x => Assert.True(Warmth(x) > 30, "sand"));
        Assert.All([330, 630], x => Assert.InRange(Warmth(x), -15, 15));

        int Warmth(int x) => picture.GetPixel(x, Height / 2).Red - picture.GetPixel(x, Height / 2).Blue;
    }

    [Fact]
    public void A_pattern_runs_over_its_model_and_begins_anew()
    {
        LookDown();
        new SceneObject("Tank").AddModel("Tank").Add<UVAnimation>(run => run.uvAnimationRate = new(0.5f, 0));
        var seconds = new[] { 0, 1, 2 }.Select(_ =>
        {
            game.Run(1);
            return Draw().Pixels;
        }).ToArray();
        Assert.True(Change(seconds[1]) > 10 * Change(seconds[2]));

        double Change(SKColor[] picture) => picture.Zip(seconds[0], (current, first) => Math.Abs(current.Green - first.Green)).Average();
    }

    [Fact]
    public void A_photo_taken_in_a_hangar_has_its_colours_before_any_battle_is_drawn()
    {
        Template.Register(typeof(Appearances).Assembly);
        using var photo = SKBitmap.FromImage(Resources.Picture("StoreBundle/cash_l")!.Image);
        var middle = photo.GetPixel(photo.Width / 2, photo.Height / 2);
        Assert.True(middle.Green > middle.Red, $"banknotes are green, not {middle}");
    }

    [Fact]
    public void A_crater_stays_in_the_land()
    {
        LookDown();
        game.Step();
        var before = DarkestInTheMiddle();
        game.Drawing.Ground!.Crater(default, 6);
        game.Step();
        Assert.True(DarkestInTheMiddle() < before * 0.8f);

        int DarkestInTheMiddle()
        {
            var picture = Draw();
            return Enumerable.Range(-40, 80).Min(aside => picture.GetPixel(Width / 2 + aside, Height / 2).Red);
        }
    }
}
