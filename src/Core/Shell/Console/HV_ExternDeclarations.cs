namespace Kestrova;

/// <summary>Nothing in the game uses this. The developers' log of what the game does online, for devices whose own log can't be read.</summary>
public static class HV_ExternDeclarations
{
    public enum LogType { Normal, Warning, Error, Max }

    public static void NativeLog(string msg, LogType logType)
    {
        if (Build.IsDevelopment && DeviceInfoManager.GetPlatform() == Plateform.IOS)
            HVPluginsLogs.LogImportant(msg);
    }
}
