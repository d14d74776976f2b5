using SkiaSharp;

namespace Kestrova;

/// <summary>Takes a picture of the window, or of a part. The callback gets the picture once the window has been drawn again.</summary>
public static class ScreenShot
{
    public static void TakeScreenshot(Action<Picture> callback) =>
        Screen.TakePicture(image => callback(new("Screenshot", image)));

    /// <summary>The part in window pixels from the top left.</summary>
    public static void TakeScreenshot(SKRectI part, Action<Picture> callback) =>
        Screen.TakePicture(image => callback(new("Screenshot", image.Subset(part))));
}
