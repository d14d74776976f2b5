using System.Globalization;
using System.Runtime.InteropServices;

namespace HVPlugins;

/// <summary>Stands in for a shop's push notifications. It knows the device, and registers nobody.</summary>
sealed class NativeAmazonPush : INativeClass
{
    public object? Call(string method, object?[] arguments) => method switch
    {
        "initialize" or "setDebug" or "register" or "unRegister" or "getDeviceManufacturer" => null,
        "getAppVersion" => Build.Version,
        "getDeviceModel" => RuntimeInformation.RuntimeIdentifier,
        "getDeviceAndroidOSVersion" => $"{Environment.OSVersion.Version}",
        "getDeviceAndroidSDKVersion" => Environment.OSVersion.Version.Major.ToString(CultureInfo.InvariantCulture),
        "getDeviceId" => InstallationId.Get(),
        "getLocale" => Game.Current.SystemLanguage,
        _ => throw new MissingMethodException(nameof(NativeAmazonPush), method),
    };
}
