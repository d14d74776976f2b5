using System.Runtime.InteropServices;

namespace HVPlugins;

/// Asks the platform once for each fact; what stays unknown is asked for again next time.
public class DeviceInfoAndroid : DeviceInformation
{
    readonly Dictionary<string, string> facts = [];
    int apiLevel = -1;

    public static void Initialize()
    {
        if (DeviceInfoManager.GetInstance() is null)
            DeviceInfoManager.Initialize(new DeviceInfoAndroid());
    }

    public override string GetDeviceUniqueIdentifier() => Fact("getAndroidId");
    public override string GetVendorId() => Unknown;
    public override string GetDeviceOSVersion() => Unknown;
    public override string GetDeviceModel() => Fact("getDeviceModel", RuntimeInformation.RuntimeIdentifier);
    public override string GetDeviceMACId() => Fact("getMACId");
    public override string GetDeviceMACIdSHA1() => Fact("getMACIdSHA1");
    public override string GetDeviceODIN1() => Fact("getODIN1");
    public override string GetDeviceManufacturer() => Fact("getDeviceManufacturer");
    public override string GetBuildVersion() => Fact("getBuildVersion", "0.0.0");
    public override string GetAdvertiserId() => Fact("getAdvertiserId");
    public override string GetBundleIdentifier() => Fact("getBundleIdentifier");
    public override string GetApplicationName() => Fact("getApplicationName");
    public override string GetDeviceCurrentCountry() => Unknown;
    public override string GetCPU_ABI1() => Fact("getCPU_ABI1");
    public override string GetCPU_ABI2() => Fact("getCPU_ABI2");
    public override long GetMillsecondsSinceBoot() => Environment.TickCount64;

    public string GetDeviceLanguage() => Fact("getDeviceLanguage");

    /// "en" for "English", and for every language that has no code.
    public static string GetLanguageCode(string language) =>
        AndroidNativeManager.CallStatic<string>(AndroidNativeManager.CLASS_UTIL, "getLanguageCode", language) ?? "en";

    public override int GetDeviceAPILevel()
    {
        if (apiLevel < 0)
            apiLevel = Ask("getDeviceAPILevel", -1);
        return apiLevel;
    }

    string Fact(string method, string otherwise = Unknown)
    {
        if (facts.GetValueOrDefault(method) is { } known && known is not ("" or Unknown))
            return known;
        return facts[method] = Ask(method, otherwise);
    }

    static T Ask<T>(string method, T otherwise)
    {
        try
        {
            return (T)AndroidNativeManager.Call(AndroidNativeManager.CLASS_DEVICE_UTILITIES, method)!;
        }
        catch (Exception error)
        {
            Game.Current.Log.Error($"The device doesn't answer {method}: {error.Message}");
            return otherwise;
        }
    }
}
