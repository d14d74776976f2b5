/*
 * Covers what two players do with each other: friend requests, gifts, and matches with their
 * revenge. The two multi-step tests let Ada and Bora act in turn, and each step uses what the one
 * before left at the services or in the other's inbox, so the order can't be changed. Win and
 * States serve the revenge test by ending a match and by showing how a player sees all fetched
 * matches. The last test needs no services' answers and checks only how a result sets the two
 * states and the winner.
 */
namespace Kestrova.Tests;

public sealed class MeetingOthersTests : TwoPlayerTest
{
    [Fact]
    public void Players_become_friends_and_help_each_other_out()
    {
        ada.CallAndCollectEvents(online => online.SearchUsers("Bora", null, null));
        var found = ada.GetReceived<List<HV_User>>();
        // Ada puts herself on the list beside the found player, yet the event counts one request
        // and names only Bora.
        Assert.Equal($"OnSendFriendRequestsSuccessEvent(1, {bora.Id};)",
            ada.CallAndCollectEvents(online => online.SendFriendRequests([ada.Player.user, .. found], null)));
        bora.CallAndCollectEvents(online => online.GetPendingFriendRequests(null));
        var request = Assert.Single(bora.GetReceived<List<HV_FriendRequest>>());
        Assert.Equal($"OnReplyFriendRequestSuccessEvent({request.id})", bora.CallAndCollectEvents(online => online.ReplyFriendRequest(request, bAccept: true, null)));
        Assert.Equal(0, bora.Player.friendRequests.PendingReplies);
        Assert.Equal($"OnGetFriendListSuccessEvent(HV_Friends, All|||{ada.Id})",
            ada.CallAndCollectEvents(_ => ada.Player.friends.UpdateFriendList(HV_Friend_Status.All)));
        Assert.Equal("Bora", Assert.Single(ada.Player.friends.friendList).name);

        bora.CallAndCollectEvents(online => online.LoadGlobalInventory(null), minEvents: 3);
        // The global inventory is loaded before an item is created from it, and the transfer then
        // gives Bora the three pieces that Ada later finds in her own inventory.
        var kit = HV_GlobalInventory.CreateItem("ReactiveArmor", 3)!;
        bora.CallAndCollectEvents(online => online.TransferItemGlobalToUserInventory(kit, null), minEvents: 2);
        Assert.Equal("OnSendGiftRequestsSuccessEvent(HV_GiftRequest, t)",
            ada.CallAndCollectEvents(online => online.SendGiftRequests(new(kit), BXGiftRequestTarget.FRIENDS, 3600, "t")));
        bora.CallAndCollectEvents(_ => bora.Player.giftRequests.StartPoolingRequests());
        var wish = Assert.Single(bora.GetReceived<List<HV_GiftRequest>>());
        Assert.Equal($"OnReplyGiftRequestSuccessEvent(HV_GiftRequest, {wish.id})", bora.CallAndCollectEvents(online => online.ReplyGiftRequest(wish, bAccept: true, null)));
        Assert.True(wish.bAccepted);
        Assert.Equal(0, bora.Player.giftRequests.PendingReplies);
        ada.CallAndCollectEvents(online => online.LoadUserInventory(null), minEvents: 2);
        Assert.Equal(3, HV_AsyncMultiplayer.Instance!.UserInventory.GetItem(kit.name)!.quantity);
    }

    /// <summary>
    /// Needs a CurrentSession, which SelectOpponent or TakeRevenge has to have begun; result and
    /// score are set before sending, as they are part of what is sent.
    /// </summary>
    static void Win(HV_AsyncMultiplayer online)
    {
        online.CurrentSession!.result = HV_Result_Type.Win;
        online.CurrentSession.from.score = 5;
        online.SendSession(null, null);
    }

    /// <summary>
    /// Fetches the sessions anew, then writes each as the asking player's result, the challenger's
    /// state and the opponent's state. "Loss CannotTakeRevenge CanTakeRevenge" is thus a match that
    /// Bora lost to Ada and may answer.
    /// </summary>
    static string States(OnlinePlayer player)
    {
        player.CallAndCollectEvents(online => online.GetSessions(10, null));
        return string.Join(", ", player.Player.sessions.sessionList.Select(match => $"{match.UserResult} {match.from.state} {match.to.state}"));
    }

    [Fact]
    public void A_player_who_has_lost_may_take_revenge_once()
    {
        ada.CallAndCollectEvents(online =>
        {
            // Win follows in the same frame, so the session must exist as soon as SelectOpponent
            // returns, before its event is reported.
            online.SelectOpponent(bora.Id, null, null);
            Win(online);
        }, minEvents: 2);
        Assert.Equal("Loss CannotTakeRevenge CanTakeRevenge", States(bora));
        var lost = bora.Player.sessions.sessionList[0];
        Assert.StartsWith($"OnOpponentSelectedSuccessEvent(HV_Session, {ada.Id}, {lost.id})", bora.CallAndCollectEvents(online =>
        {
            online.TakeRevenge(lost, bRevengeLooping: false, null);
            online.GetProfile("pilot1", bForced: false, null);   // this answer about another player mustn't be taken for the opponent's
        }, minEvents: 3));
        Assert.Equal("OnSendSessionSuccessEvent(HV_Session, 0, False)", bora.CallAndCollectEvents(Win));
        // Both players must see both matches with the same states and opposite results: Bora a
        // Loss marked RevengeTakenAgainst and a Win marked RevengeTaken, Ada the reverse.
        // Assert.Equivalent ignores which match is listed first.
        foreach (var (player, revenge, before) in new[] { (bora, "Win", "Loss"), (ada, "Loss", "Win") })
            Assert.Equivalent(new[] { $"{before} RevengeTakenAgainst RevengeTakenAgainst", $"{revenge} RevengeTaken RevengeTaken" },
                States(player).Split(", "));
    }

    /// <summary>
    /// The result is that of "me", who began the match. A first win lets the loser answer, while a
    /// first loss lets nobody. A won revenge (state CanTakeRevenge before) hands the right to "you"
    /// if revenge loops, and a lost one closes the match for both. After a tie the winner is blank,
    /// so that expected text ends in a space.
    /// </summary>
    [Theory]
    [InlineData(HV_Result_Type.Win, HV_Session_State.None, false, "CannotTakeRevenge CanTakeRevenge me")]
    [InlineData(HV_Result_Type.Loss, HV_Session_State.None, false, "CannotTakeRevenge CannotTakeRevenge you")]
    [InlineData(HV_Result_Type.Tie, HV_Session_State.CanTakeRevenge, false, "CannotTakeRevenge CannotTakeRevenge ")]
    [InlineData(HV_Result_Type.Win, HV_Session_State.CanTakeRevenge, true, "None CanTakeRevenge me")]
    [InlineData(HV_Result_Type.Loss, HV_Session_State.CanTakeRevenge, true, "RevengeTaken RevengeTaken you")]
    [InlineData(HV_Result_Type.Win, HV_Session_State.CannotTakeRevenge, false, "CannotTakeRevenge None me")]
    public void The_result_decides_who_may_answer(HV_Result_Type result, HV_Session_State before, bool loops, string expected)
    {
        var match = HV_Session.Begin(new() { userName = "me" }, new() { userName = "you" }, null, null);
        match.result = result;
        match.from.state = before;
        match.bRevengeLooping = loops;   // each side may take revenge in turn
        match.SetWinnerAndRevengeState();
        Assert.Equal(expected, $"{match.from.state} {match.to.state} {match.winner}");
    }
}
