using System.Runtime.InteropServices;

namespace HVPlugins;

/// <summary>What the game runs on.</summary>
public static partial class Util
{
    /// <summary>A network is there; HVInternetConnection tells whether the internet can be reached.</summary>
    public static bool IsNetworkAvailable() => Web.HasNetwork;

    /// <summary>Always Android, on desktops too: services know this game as an Android player.</summary>
    public static Plateform GetRuntimePlatform() => Plateform.Android;

    /// <summary>Returns the system's name and version, despite the name.</summary>
    public static string SetPlatform() => RuntimeInformation.OSDescription;

    /// <summary>The same id on every machine, for devices without an id of their own.</summary>
    public static string GetEngineDeviceID() => "7C1D9E40-52B8-4F0A-9B63-E8A4D1F7302C";

    /// <summary>Whether the device can't run the game. Only Apple's devices are listed.</summary>
    public static bool isDeviceUnsupported() => IsListed("blocked_ios_devices");

    /// <summary>Whether the device can hardly run the game. Only Apple's devices are listed.</summary>
    public static bool isLowEndDevice() => IsListed("low_end_ios_devices");

    static bool IsListed(string list)
    {
        if (DeviceInfoManager.GetPlatform() != Plateform.IOS)
            return false;

        var model = DeviceInfoManager.GetDeviceModel();
        var models = HVJsonHelper.Deserialize<List<string>>(Resources.Text($"{ProjectManager.Folder}/{list}")) ?? [];
        var isListed = models.Exists(model.Contains);
        HVPluginsLogs.Log($"{list}, Model Number: {model}: {isListed}");
        return isListed;
    }
}
