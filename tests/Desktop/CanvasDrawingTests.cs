using Engine.Desktop;
using SkiaSharp;

namespace Desktop.Tests;

[Collection(Offscreen.CollectionName)]
public class CanvasDrawingTests
{
    sealed class Counted : Graphic
    {
        public int PaintCount;

        protected override void Paint(Pen pen)
        {
            PaintCount++;
            pen.Box(pen.Bounds, Look.Amber);
        }
    }

    [Fact]
    public void The_window_shows_what_is_painted_without_one_and_paints_only_changes()
    {
        using var game = new Game();
        using var host = new DesktopHost(game, "Test", 1280, 720);
        var screen = new SceneObject("Screen").Screen();
        screen.Plate(PlateKind.Plain).Fill();
        var panel = screen.Panel("Repair", "DZ1").At(100, 100).Width(528);
        panel.Paragraph("The left wing is torn. الهدف 12");
        panel.Button("Repair now", "repair", ButtonKind.Main, Key.Enter);
        var mark = screen.Box("Mark").At(800, 100).Size(100, 100).Add<Counted>();
        game.Run(1);

        host.Renderer.Draw(game, 1);
        using var window = Snapshot.Take(host.Window.Gl, 1280, 720);
        using var alone = SKBitmap.FromImage(CanvasPainter.Picture(game));
        var differing = window.Pixels.Zip(alone.Pixels).Count(p => Math.Abs(p.First.Green - p.Second.Green) > 12);
        Assert.InRange(differing, 0, window.Pixels.Length / 1000);

        var before = mark.PaintCount;
        for (var i = 0; i < 10; i++)
        {
            mark.Owner.LocalPosition += new System.Numerics.Vector3(7.3f, 0, 0);
            game.Step();
            host.Renderer.Draw(game, 0.5f);
        }

        Assert.Equal(before, mark.PaintCount);
        mark.Repaint();
        host.Renderer.Draw(game, 1);
        Assert.Equal(before + 1, mark.PaintCount);
    }

    [Fact]
    public void Nothing_is_seen_around_a_graphic_of_what_was_painted_before_it()
    {
        using var game = new Game();
        using var host = new DesktopHost(game, "Test", 1920, 1080);
        var mark = new SceneObject("Hud").OverlayCanvas().Box("Mark").At(100, 100).Size(100, 100).Add<Counted>();
        game.Step();
        host.Renderer.Draw(game, 1);
        mark.Rect.Height = 40;
        game.Step();
        host.Renderer.Draw(game, 1);
        mark.Owner.LocalPosition = new(1, 1, 0);   // between two frames it is drawn between two pixels
        game.Step();
        host.Renderer.Draw(game, 0.8f);

        using var window = Snapshot.Take(host.Window.Gl, 1920, 1080);
        var nothing = window.GetPixel(150, 200);
        Assert.NotEqual(nothing, window.GetPixel(150, 120));
        Assert.All([99, 141], y => Assert.Equal(nothing, window.GetPixel(150, y)));
    }

    [Fact]
    public void A_screen_that_replaces_another_takes_its_place_on_the_graphics_card()
    {
        using var game = new Game();
        using var host = new DesktopHost(game, "Test", 1280, 720);
        var screen = new SceneObject("Hud").OverlayCanvas();
        var before = ShowAndCountTextures();
        Assert.Equal(before, ShowAndCountTextures());

        int ShowAndCountTextures()
        {
            foreach (var child in screen.Children.ToList())
                child.Destroy();

            screen.Box("Left").At(0, 0).Size(900, 600).Add<Counted>();
            screen.Box("Right").At(960, 0).Size(900, 600).Add<Counted>();
            game.Step();
            host.Renderer.Draw(game, 1);
            return Enumerable.Range(1, 1000).Count(id => host.Window.Gl.IsTexture((uint)id));
        }
    }

    [Fact]
    public void The_blurred_picture_behind_a_popup_fits_another_window()
    {
        using var game = new Game();
        using var host = new DesktopHost(game, "Test", 1280, 720);
        var screen = new SceneObject("Screen").Screen();
        screen.Box("Mark").At(900, 500).Size(600, 300).Add<Counted>();
        var blurred = screen.Box("Blurred").Fill().Add<Backdrop>();
        game.Step();
        host.Renderer.Draw(game, 1);
        game.Window.Set(640, 360);
        host.Renderer.Draw(game, 1);   // the window has changed, but the game hasn't run a frame since
        game.Step();
        host.Renderer.Draw(game, 0.2f);
        var kept = TakePicture();
        blurred.Repaint();
        Assert.Equal(TakePicture(), kept);

        SKColor[] TakePicture()
        {
            host.Renderer.Draw(game, 1);
            using var window = Snapshot.Take(host.Window.Gl, 640, 360);
            return window.Pixels;
        }
    }

    [Fact]
    public void A_shot_waits_for_photos_that_are_still_being_read()
    {
        var file = Path.GetTempFileName();
        using var game = new Game();
        using var host = new DesktopHost(game, "Test", 640, 360);
        new SceneObject("Screen").Screen().Picture("Places/Sadir_Day", Fit.Cover).Fill();
        game.Step();

        host.SaveScreenshot(file);

        using var shot = SKBitmap.Decode(file);
        Assert.True(shot.Pixels.Distinct().Count() > 1000);
        File.Delete(file);
    }

    [Fact]
    public void The_game_can_keep_what_the_window_shows()
    {
        using var game = new Game();
        using var host = new DesktopHost(game, "Test", 640, 360);
        new SceneObject("Screen").Screen().Plate(PlateKind.Plain).Fill();
        SKImage? shot = null;
        Screen.TakePicture(picture =>
        {
            shot = picture;
            game.Quit();
        });
        host.Run();
        Assert.Equal((640, 360), (shot!.Width, shot.Height));
    }
}
