namespace HVPlugins;

/// <summary>The picture that covers everything while the game starts.</summary>
public static class NativeBGImageManager
{
    public const string CLASS_BG_IMAGE = "com.halverngames.plugins.bgimagenative.NativeBGImageManager";

    public static string PathOf(string imgName) => "HalvernGamesPlugins/" + Path.GetFileNameWithoutExtension(imgName);

    /// <summary>Reads the picture without showing it. The callback hears whether there is one.</summary>
    public static void InitializeImage(string imgName, Action<bool>? callback = null)
    {
        var isRead = AndroidNativeManager.CallStatic<bool>(CLASS_BG_IMAGE, "initializeBackgroundImage", PathOf(imgName));
        HVPluginsLogs.LogImportant((isRead ? "Read Image Successfully: " : "Error in reading image: ") + imgName);
        callback?.Invoke(isRead);
    }

    public static void ShowImage(string imgName)
    {
        if (!AndroidNativeManager.CallStatic<bool>(CLASS_BG_IMAGE, "isImageAlreadyInitialized"))
            InitializeImage(imgName);

        AndroidNativeManager.CallStatic(CLASS_BG_IMAGE, "showBackgroudImage");
    }

    public static void HideAndDestroyImage() => AndroidNativeManager.CallStatic(CLASS_BG_IMAGE, "hideBackgroudImage");
}
