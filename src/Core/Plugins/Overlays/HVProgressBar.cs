namespace HVPlugins;

public enum ProgressBarPosition { RIGHT_TOP, RIGHT_BOTTOM, LEFT_TOP, LEFT_BOTTOM, CENTER }

/// <summary>The sign that the game is loading. It stays while scenes change, until a screen hides it.</summary>
public static class HVProgressBar
{
    public const string CLASS_PROGRESS_BAR = "com.halverngames.plugins.progressbar.ProgressBarManager";

    internal const string Folder = "HalvernGamesPlugins/ProgressBar/";

    /// <summary>Shows a turning sign that the game is busy, not how far it is. A turn takes <paramref name="timeInSecToCompleteAnimation"/> seconds.</summary>
    public static void ShowFrameProgressBar(ProgressBarPosition layoutPosition = ProgressBarPosition.RIGHT_BOTTOM,
        int totalImagesNumber = 12, int timeInSecToCompleteAnimation = 2, int padding = 10)
    {
        if (totalImagesNumber < 1)
            HVPluginsLogs.Log("HVprogressBar.ShowFrameProgressBar()->>totalImagesNumber should be greater than 0, "
                + $"current: {totalImagesNumber}");
        else if (!AndroidNativeManager.CallStatic<bool>(CLASS_PROGRESS_BAR, "isImagesAlreadyInitialized"))
            AndroidNativeManager.CallStatic(CLASS_PROGRESS_BAR, "setImageAndLayoutForFrameProgressBar",
                timeInSecToCompleteAnimation, Enumerable.Range(0, totalImagesNumber).Select(i => $"{Folder}{i}").ToArray());

        AndroidNativeManager.CallStatic(CLASS_PROGRESS_BAR, "showProgressBar", layoutPosition, padding);
    }

    public static void HideProgressBar() => AndroidNativeManager.CallStatic(CLASS_PROGRESS_BAR, "hideProgressBar");
}
