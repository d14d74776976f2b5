namespace HVPlugins;

/// A notification in the form that the platform takes and gives.
public sealed class PushNotificationData
{
    public int pnid;
    public string? url, pushData, title, message, imageUrl, msgToShare, linkToShare, channelName;
    public bool isLocalNotification, isOpenedFromPush;

    public override string ToString() => HVJsonHelper.Serialize(this)!;
}
