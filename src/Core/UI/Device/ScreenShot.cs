using SkiaSharp;

namespace Kestrova;

/// <summary>Keeps what the player sees, or a part of it, as a picture. It comes once the window has been drawn again.</summary>
public static class ScreenShot
{
    public static void TakeScreenshot(Action<Picture> callback) =>
        Screen.TakePicture(image => callback(new("Screenshot", image)));

    /// <summary>The part in window pixels from the top left.</summary>
    public static void TakeScreenshot(SKRectI part, Action<Picture> callback) =>
        Screen.TakePicture(image => callback(new("Screenshot", image.Subset(part))));
}
