namespace HVPlugins;

public sealed class DeviceInfoAmazon : DeviceInfoAndroid
{
    public override Plateform GetPlatform() => Plateform.Amazon;
}
