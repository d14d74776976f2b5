namespace HVPlugins;

/// <summary>Shortcuts into the game in the device's own menu, for platforms that have them.</summary>
public static class HVNativeShortcutIconUtil
{
    public const string CLASS_SHORTCUTS = "com.halverngames.plugins.appshortcuts.HVAppShortcutsUtil";

    /// <summary>Adds a shortcut. <paramref name="developerData"/> is its id: <see cref="GetShortcutIconLaunchValue"/> returns it if the shortcut started the game.</summary>
    public static void AddHomeScreenIcon(string title, string subTitle, string developerData, string imgName)
    {
        HVPluginsLogs.Log($"HVNativeShortcutIconUtil()->>Adding Shortcut for Title: {title}");
        AndroidNativeManager.CallStatic(CLASS_SHORTCUTS, "setDynamicShortcut", developerData, title, subTitle, imgName);
    }

    /// <summary>The id of the shortcut that started the game; empty when none did.</summary>
    public static string GetShortcutIconLaunchValue()
    {
        var value = AndroidNativeManager.CallStatic<string>(CLASS_SHORTCUTS, "getClickedShortIconId") ?? "";
        HVPluginsLogs.Log($"HVNativeShortcutIconUtil.GetShortcutIconLaunchValue()->>Value: {value}");
        return value;
    }

    public static void ResetShortcutIconLaunchValue()
    {
        HVPluginsLogs.Log("HVNativeShortcutIconUtil.ResetShortcutIconLaunchValue()->>Called");
        AndroidNativeManager.CallStatic(CLASS_SHORTCUTS, "resetClickedShortIconValueInPref");
    }
}
