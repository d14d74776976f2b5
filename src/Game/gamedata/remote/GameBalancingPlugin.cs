
namespace HVPlugins;

/// The remote configuration as the game sees it: variables and data files that can change without a new build.
public static class GameBalancingPlugin
{
    public static readonly Signal OnGameBalancingInitializeComplete = new();
    public static readonly Signal<string> OnFileDownloadComplete = new();

    /// The callback comes once the configuration can be asked, whether or not its service answered.
    public static void Initialize(string language, bool shouldDownloadNewsFeedImages, Action callback,
        bool isNewsFeedsEnabled)
    {
        OnGameBalancingInitializeComplete.Add(callback);
        OnGameBalancingInitializeComplete.Raise();
        OnGameBalancingInitializeComplete.Remove(callback);
    }

    public static bool IsAllRequiredFilesDownloadComplete() => true;

    public static string? GetVariableValue(string variableName) => null;

    public static T? GetVariableValue<T>(string variableName, T? defaultValue) =>
        Util.ConvertStringTo(GetVariableValue(variableName), defaultValue);

    /// The downloaded copy, else the one shipped with the game. Names have an extension.
    public static string? GetFileData(string fileName, bool isLocalFileEncrypted) =>
        fileName.Contains('.') ? Utility.loadLocal(fileName) : null;
}
