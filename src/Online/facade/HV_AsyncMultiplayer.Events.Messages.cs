namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    /// The mailbox has been read for the first time since the login.
    public static readonly Signal OnNotificationPollCalledOnce = new();
    public static readonly Signal<string?> OnPostNotificationSuccessEvent = new();

    /// With the channels that were joined.
    public static readonly Signal<List<HV_ChatChannel>, string?> OnJoinChatServerSuccessEvent = new();

    /// The channel, the sender and the message.
    public static readonly Signal<HV_ChatChannel, string, string, string?> OnChatMessageSentSuccessEvent = new();
    public static readonly Signal<HV_ChatChannel> OnChatMessageReceivedEvent = new();
    public static readonly Signal<List<HV_ChatChannel>> OnChatChannelsRefreshedEvent = new();

    public static readonly Signal<int, string, string?> OnPostNotificationFailureEvent = new(), OnJoinChatServerFailureEvent = new(),
        OnChatMessageSentFailureEvent = new();
}
