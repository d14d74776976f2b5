namespace HVPlugins;

/// <summary>Hands the plugins' log to the platform.</summary>
public sealed class HVNativeLogs : NativeLogs
{
    public static void Initialize() => SetInstance(new HVNativeLogs(), HVEngineManager.GetHVPluginsDataFolderPath());

    public override void PrintNativeLog(string message) => AndroidNativeManager.NativeLog(message);
    public override void SetNativeLogState(bool value) => AndroidNativeManager.SetNativeLogs(value);
}
