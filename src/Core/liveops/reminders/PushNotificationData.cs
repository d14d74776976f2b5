namespace HVPlugins;

/// A note as the platform takes and gives it.
public sealed class PushNotificationData
{
    public int pnid;
    public string? url, pushData, title, message, imageUrl, msgToShare, linkToShare, channelName;
    public bool isLocalNotification, isOpenedFromPush;

    public override string ToString() => HVJsonHelper.Serialize(this)!;
}
