using System.Runtime.InteropServices;

namespace HVPlugins;

/// What the game runs on.
public static partial class Util
{
    /// A network is there; HVInternetConnection tells whether the internet can be reached.
    public static bool IsNetworkAvailable() => Web.HasNetwork;

    public static Plateform GetRuntimePlatform() => Plateform.Android;
    public static string SetPlatform() => RuntimeInformation.OSDescription;

    /// The same id on every machine, for devices without an id of their own.
    public static string GetEngineDeviceID() => "7C1D9E40-52B8-4F0A-9B63-E8A4D1F7302C";

    /// Devices that can't run the game, and those that hardly can. There are lists for Apple's devices only.
    public static bool isDeviceUnsupported() => IsListed("blocked_ios_devices");
    public static bool isLowEndDevice() => IsListed("low_end_ios_devices");

    static bool IsListed(string list)
    {
        if (DeviceInfoManager.GetPlatform() != Plateform.IOS)
            return false;
        var (model, models) = (DeviceInfoManager.GetDeviceModel(),
            HVJsonHelper.Deserialize<List<string>>(Resources.Text($"{ProjectManager.Folder}/{list}")) ?? []);
        var isListed = models.Exists(model.Contains);
        HVPluginsLogs.Log($"{list}, Model Number: {model}: {isListed}");
        return isListed;
    }
}
