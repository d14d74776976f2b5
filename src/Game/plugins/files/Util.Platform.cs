using System.Runtime.InteropServices;

namespace HVPlugins;

/// What the game runs on.
public static partial class Util
{
    /// A network is there; HVInternetConnection tells whether the internet can be reached.
    public static bool IsNetworkAvailable() => Web.HasNetwork;

    public static Plateform GetRuntimePlatform() => Plateform.Android;
    public static string SetPlatform() => RuntimeInformation.OSDescription;

    /// The same everywhere, for where a device has no id of its own.
    public static string GetEngineDeviceID() => "7C1D9E40-52B8-4F0A-9B63-E8A4D1F7302C";
}
