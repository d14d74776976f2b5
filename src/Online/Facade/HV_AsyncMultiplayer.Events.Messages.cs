namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>The mailbox has been read for the first time since the login.</summary>
    public static readonly Signal OnNotificationPollCalledOnce = new();
    public static readonly Signal<string?> OnPostNotificationSuccessEvent = new();

    /// <summary>Raised with the channels that were joined.</summary>
    public static readonly Signal<List<HV_ChatChannel>, string?> OnJoinChatServerSuccessEvent = new();

    /// <summary>The channel, the sender and the message.</summary>
    public static readonly Signal<HV_ChatChannel, string, string, string?> OnChatMessageSentSuccessEvent = new();
    public static readonly Signal<HV_ChatChannel> OnChatMessageReceivedEvent = new();
    public static readonly Signal<List<HV_ChatChannel>> OnChatChannelsRefreshedEvent = new();

    public static readonly Signal<int, string, string?> OnPostNotificationFailureEvent = new();
    public static readonly Signal<int, string, string?> OnJoinChatServerFailureEvent = new();
    public static readonly Signal<int, string, string?> OnChatMessageSentFailureEvent = new();
}
