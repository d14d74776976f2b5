namespace HVPlugins;

/// Nothing in the game uses this.
public sealed class DeviceInfoAmazon : DeviceInfoAndroid
{
    /// Takes the place of a device that is known already.
    public static new void Initialize()
    {
        if (DeviceInfoManager.GetInstance() is not DeviceInfoAmazon)
            DeviceInfoManager.Initialize(new DeviceInfoAmazon());
    }

    public override Plateform GetPlatform() => Plateform.Amazon;
}
