namespace HVPlugins;

/// <summary>Stands in for the platform's class for folders, the log, languages and toasts.</summary>
sealed class NativeUtil : INativeClass
{
    static GameFolders Folders => Game.Current.Folders;

    /// <summary>Names may come from elsewhere: nothing but a file in this folder is ever touched.</summary>
    static string GetSharedPath(object? file) => Path.Combine(Folders.Player, "shared", Path.GetFileName((string)file!));

    public object? Call(string method, object?[] arguments)
    {
        switch (method)
        {
            case "getAppDataDir":
                return Folders.Player;
            case "getExternalStoragePath":
                return Path.Combine(Folders.Player, "shared");
            case "readFileFromExternalStorage":
                return Util.ReadFile(GetSharedPath(arguments[0]));
            case "writeFileInExternalStorage":
                return Util.WriteFile(GetSharedPath(arguments[0]), (string)arguments[1]!, append: false) ? GetSharedPath(arguments[0]) : null;
            case "getLanguageCode":
                return LanguageInfo.ReadAll().GetValueOrDefault((string)arguments[0]!)?.Code;
            case "isAppInPinnedMode":
                return false;
            case "printLog":   // the game's log has no tags
                Game.Current.Log.Note((string)arguments[1]!);
                return null;
            case "showToast":
                var isLong = (int)arguments[1]! == (int)ToastDuration.LENGTH_LONG;
                NativeOverlays.Instance.ShowToast((string)arguments[0]!, isLong ? 2 * Look.ToastTime : Look.ToastTime);
                return null;
            case "setDebugFlag":
                Game.Current.Log.WantsNotes = (bool)arguments[0]!;
                return null;
            default:
                throw new MissingMethodException(nameof(NativeUtil), method);
        }
    }
}
