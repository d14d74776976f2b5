using System.Reflection;
using System.Runtime.InteropServices;

namespace HVPlugins;

/// <summary>Stands in for the platform's class for facts about the device. Tells nothing that identifies the machine or its owner.</summary>
sealed class DeviceUtility : INativeClass
{
    static readonly Assembly assembly = typeof(DeviceUtility).Assembly;

    public object? Call(string method, object?[] arguments) => method switch
    {
        "getAndroidId" => InstallationId.Get(),
        "getDeviceModel" => RuntimeInformation.RuntimeIdentifier,
        "getDeviceAPILevel" => Environment.OSVersion.Version.Major,
        "getBuildVersion" => Build.Version,
        "getApplicationName" => assembly.GetCustomAttribute<AssemblyProductAttribute>()!.Product,
        "getBundleIdentifier" => "com.halverngames.kestrova",
        "getCPU_ABI1" => RuntimeInformation.ProcessArchitecture.ToString(),
        "getDeviceLanguage" => Game.Current.SystemLanguage,
        "getMACId" or "getMACIdSHA1" or "getODIN1" or "getDeviceManufacturer" or "getAdvertiserId" or "getCPU_ABI2" =>
            DeviceInformation.Unknown,
        _ => throw new MissingMethodException(nameof(DeviceUtility), method),
    };
}
