namespace Kestrova.Tests;

public sealed class MailboxTests : TwoPlayerTest
{
    /// <summary>Polls the mailbox once, and returns what the game is told.</summary>
    string PollMailbox() => ada.CallAndCollectEvents(online =>
    {
        online.PollNotificationsOnce("look");
        online.PollNotificationsOnce("twice");   // ignored, as the first poll is under way
        ada.Run(1);
    }, minEvents: 0);

    [Fact]
    public void News_from_others_reach_the_player_once()
    {
        Assert.StartsWith("OnNotificationPollCalledOnce", ada.CallAndCollectEvents(online => online.StartPollingNotifications(120, "first")));
        PollMailbox();   // the first poll also asks which leagues there are
        var friend = ada.Player.CreateUser();
        bora.CallAndCollectEvents(online => online.SendFriendRequests([friend], null));
        Assert.Equal("OnGetPendingFriendRequestsSuccessEvent(HV_FriendRequests, [HV_FriendRequest], look)", PollMailbox());
        Assert.Equal("", PollMailbox());

        services.Restart(meanwhile: () => Assert.StartsWith("OnServerErrorEvent", PollMailbox()));
        Assert.Equal("", PollMailbox());
        ada.CallAndCollectEvents(online => online.StopPollingNotifications(), minEvents: 0);
        Assert.False(HV_AsyncMultiplayer.Instance!.IsPollNotificationsActive);
    }
}
