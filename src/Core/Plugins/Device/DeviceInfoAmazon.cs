namespace HVPlugins;

/// <summary>Nothing in the game uses this.</summary>
public sealed class DeviceInfoAmazon : DeviceInfoAndroid
{
    /// <summary>Takes the place of a device that is known already.</summary>
    public static new void Initialize()
    {
        if (DeviceInfoManager.GetInstance() is not DeviceInfoAmazon)
            DeviceInfoManager.Initialize(new DeviceInfoAmazon());
    }

    public override Plateform GetPlatform() => Plateform.Amazon;
}
