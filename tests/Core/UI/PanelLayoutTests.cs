/*
 * Checks how panels and pictures adapt to the window: scaling by its shape, keeping clear of
 * camera holes and cutting out a part for a screenshot. The tests set a window size or a safe
 * area, let a frame pass where layout needs it and measure the resulting rectangles.
 */
using SkiaSharp;

namespace Kestrova.Tests;

public class PanelLayoutTests
{
    /// <summary>
    /// Shapes are measured against 16:9. A window of 1440 x 1080 has 0.75 of that width and 2400 x
    /// 1080 has 1.25. Pictures grow with a wide window but do not shrink in a narrow one, while the
    /// panel stops at 1.1.
    /// </summary>
    [Theory]
    [InlineData(1440, 1080, 0.75f, 1, 1)]
    [InlineData(1920, 1080, 1, 1, 0.5f)]
    [InlineData(2400, 1080, 1.1f, 1.25f, 0.5f)]
    public void Panels_and_pictures_follow_the_shape_of_the_window(int width, int height, float panelScale, float pictureScale, float verticalShare)
    {
        using var game = new Game();
        game.Window.Set(width, height);
        var screen = new SceneObject("screen").Screen();
        var panel = screen.Box("panel").Size(200, 100);
        var splash = screen.Box("splash");
        panel.Add<CheckPanelScale>(s => s.enumVal = AnchorsEnum.LowerCenter);
        splash.Add<SplashScreen>();
        game.Step();
        var rectangle = panel.Get<Rectangle>()!;
        Assert.Equal(panelScale, panel.LocalScale.X);
        Assert.Equal(pictureScale, splash.LocalScale.X);
        // Adding half of the height of 100 gives the panel's middle: 0.5 is the middle of the
        // screen and 1 its edge.
        Assert.Equal(verticalShare, (rectangle.Corner.Y + 50) / screen.Get<Rectangle>()!.Size.Y, 3);
    }

    [Theory]
    [InlineData(0, 1920, 0, 1920)]
    [InlineData(48, 1824, 48, 1872)]
    [InlineData(96, 1728, 96, 1799)]   // a wide corner also leaves a gap on the opposite side
    public void A_panel_keeps_clear_of_camera_holes(int left, int width, float from, float to)
    {
        const int DefaultNotchOffset = 88;
        using var game = new Game();
        var panel = new SceneObject("screen").Screen().Box().Fill();
        panel.Add<CanvasScale>(c => c.m_VeiwRect = panel.Get<Rectangle>()!).ApplySafeArea(new(left, 0, width, 1080));
        game.Step();
        var rectangle = panel.Get<Rectangle>()!;
        Assert.Equal(from, rectangle.Corner.X);
        // With a corner of 96 the safe area ends at 96 + 1728 = 1824, but the panel ends 25
        // earlier.
        Assert.Equal(to, MathF.Round(rectangle.Corner.X + rectangle.Size.X));
        Assert.Equal(left > 0, iPhoneXHandler.HasNotch);
        Assert.Equal(left > 0 ? left : DefaultNotchOffset, iPhoneXHandler.NotchOffsetX);
    }

    [Fact]
    public void A_screenshot_can_show_a_part_of_the_window()
    {
        using var game = new Game();
        Picture? shot = null;
        ScreenShot.TakeScreenshot(new SKRectI(10, 10, 110, 60), picture => shot = picture);
        // TakeScreenshot only leaves a callback for the next picture, so the test paints one and
        // hands it over.
        game.Window.NextPictureCallback!(CanvasPainter.Picture(game));
        Assert.Equal((100, 50), (shot!.Width, shot.Height));
    }
}
