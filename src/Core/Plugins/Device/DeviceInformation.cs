namespace HVPlugins;

/// <summary>What is known of the device and the installed build. Unknown texts are "null".</summary>
public abstract class DeviceInformation
{
    public const string Unknown = "null";

    public abstract string GetDeviceUniqueIdentifier();
    public abstract string GetVendorId();
    public abstract string GetDeviceOSVersion();
    public abstract string GetDeviceModel();
    public abstract string GetDeviceMACId();
    public abstract string GetDeviceMACIdSHA1();
    public abstract string GetDeviceODIN1();
    public abstract string GetDeviceManufacturer();
    public abstract string GetBuildVersion();
    public abstract string GetAdvertiserId();
    public abstract string GetBundleIdentifier();
    public abstract string GetApplicationName();
    public abstract string GetDeviceCurrentCountry();
    public abstract int GetDeviceAPILevel();
    public abstract string? GetCPU_ABI1();
    public abstract string? GetCPU_ABI2();
    public abstract long GetMillsecondsSinceBoot();

    public virtual Plateform GetPlatform() => Util.GetRuntimePlatform();
}
