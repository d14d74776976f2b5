namespace HVPlugins;

public enum RotationDirection { Forward, Reverse }

/// <summary>The loading sign in another form: pictures that turn around a fixed one. <see cref="NativeProgressBar"/> carries out its calls.</summary>
public static class HVProgressBar_Circle
{
    public const string CLASS_PROGRESS_BAR = "com.halverngames.plugins.progressbar.circle.ProgressBarCircleManager";

    /// <summary>
    /// With an <paramref name="imageToRotateCount"/> of 0, one picture turns, whose name has no number. Without directions all turn forward,
    /// by <paramref name="rotateDegreeConstant"/> degrees in each frame.
    /// </summary>
    public static void ShowProgressBar(ProgressBarPosition layoutPosition, int imageToRotateCount,
        RotationDirection[]? rotationDirection, int rotateDegreeConstant, int padding)
    {
        if (!AndroidNativeManager.CallStatic<bool>(CLASS_PROGRESS_BAR, "isImagesAlreadyInitialized"))
        {
            string[] turning = imageToRotateCount < 1
                ? [GetImagePath("loading_rotate")]
                : [.. Enumerable.Range(0, imageToRotateCount).Select(i => GetImagePath($"loading_rotate_{i}"))];
            AndroidNativeManager.CallStatic(CLASS_PROGRESS_BAR, "setImagesAndLayout",
                turning, GetImagePath("loading_not_rotate"), rotationDirection, rotateDegreeConstant);
        }

        AndroidNativeManager.CallStatic(CLASS_PROGRESS_BAR, "showProgressBar", layoutPosition, padding);
    }

    public static void HideProgressBar() => AndroidNativeManager.CallStatic(CLASS_PROGRESS_BAR, "hideProgressBar");

    static string GetImagePath(string imageName) => HVProgressBar.Folder + imageName;
}
