namespace HVPlugins;

/// <summary>A notification in the form that the platform takes and gives.</summary>
public sealed class PushNotificationData
{
    public int pnid;
    public string? url;
    public string? pushData;
    public string? title;
    public string? message;
    public string? imageUrl;
    public string? msgToShare;
    public string? linkToShare;
    public string? channelName;
    public bool isLocalNotification;
    public bool isOpenedFromPush;

    public override string ToString() => HVJsonHelper.Serialize(this)!;
}
