using System.Runtime.InteropServices;

namespace HVPlugins;

/// <summary>Describes the machine, on every system. Asks the platform only once for most facts; what stays unknown is asked for again next time.</summary>
public class DeviceInfoAndroid : DeviceInformation
{
    const int ShownSecretLength = 4;

    readonly Dictionary<string, string> facts = [];
    int apiLevel = -1;

    /// <summary>May be repeated; a device that is known already stays.</summary>
    public static void Initialize()
    {
        if (DeviceInfoManager.GetInstance() is null)
            DeviceInfoManager.Initialize(new DeviceInfoAndroid());
    }

    /// <summary>This id opens the player's guest account, so the log only gets its beginning.</summary>
    public override string GetDeviceUniqueIdentifier() => GetFact("getAndroidId", "Device Unique Id", isSecret: true);
    public override string GetVendorId() => Unknown;
    public override string GetDeviceOSVersion() => Unknown;
    public override string GetDeviceModel() =>
        GetFact("getDeviceModel", "Device Model", RuntimeInformation.RuntimeIdentifier);
    public override string GetDeviceMACId() => GetFact("getMACId", "Mac ID");
    public override string GetDeviceMACIdSHA1() => GetFact("getMACIdSHA1", "MacSHA1");
    public override string GetDeviceODIN1() => GetFact("getODIN1", "DeviceODIN1");
    public override string GetDeviceManufacturer() => GetFact("getDeviceManufacturer", "Device Manufacturer");
    public override string GetBuildVersion() => GetFact("getBuildVersion", "Build Version", "0.0.0");
    public override string GetAdvertiserId() => GetFact("getAdvertiserId", "Advertiser ID");
    public override string GetBundleIdentifier() => GetFact("getBundleIdentifier", "Bundle Identifier");
    public override string GetApplicationName() => GetFact("getApplicationName", "Application Name");
    public override string GetDeviceCurrentCountry() => Unknown;
    public override string? GetCPU_ABI1() => Query<string>("getCPU_ABI1");
    public override string? GetCPU_ABI2() => Query<string>("getCPU_ABI2");

    public override long GetMillsecondsSinceBoot() =>
        AndroidNativeManager.CallStatic<long>(HVPluginsCPPManager.dllImportValue, "_GetMillisecondsSinceBoot");

    public string GetDeviceLanguage() => GetFact("getDeviceLanguage", "Device language");

    /// <summary>"en" for "English", and for every language that has no code.</summary>
    public static string GetLanguageCode(string language) =>
        AndroidNativeManager.CallStatic<string>(AndroidNativeManager.CLASS_UTIL, "getLanguageCode", language) ?? "en";

    public override int GetDeviceAPILevel()
    {
        if (apiLevel >= 0)
            return apiLevel;

        apiLevel = Query<int?>("getDeviceAPILevel") ?? -1;
        HVPluginsLogs.Log($"Device API Level: {apiLevel}");
        return apiLevel;
    }

    string GetFact(string method, string name, string defaultValue = Unknown, bool isSecret = false)
    {
        var knownFact = facts.GetValueOrDefault(method, Unknown);
        if (knownFact is not ("" or Unknown))
            return knownFact;

        var fact = Query<string>(method) ?? defaultValue;
        facts[method] = fact;
        var isShortened = isSecret && fact.Length > ShownSecretLength;
        HVPluginsLogs.Log($"{name}: {(isShortened ? fact[..ShownSecretLength] + "…" : fact)}");
        return fact;
    }

    static T? Query<T>(string method) => AndroidNativeManager.CallStatic<T>(AndroidNativeManager.CLASS_DEVICE_UTILITIES, method);
}
