/*
 * Plays matches against local services while connections drop, games are killed and services
 * restart, and checks who remains in the room, who leads and what each player has paid or
 * received. A typical test goes through EnterMatchmaking or Join, a switch to PreFight, Stake,
 * StartMatch, and then Win or WinAll. Game state is static but belongs to one contender's game, so
 * it is mostly read through Do, Ask and RunUntil. Players get their numbers in the order they
 * join, starting with 1 for the leader. They begin with 10 tickets and 10,500 in cash; a match
 * takes one ticket and a stake 500.
 */
using System.Net.WebSockets;
using System.Text;
using Kestrova.Benchmarks.Online;
using static Kestrova.Tests.Contender;

namespace Kestrova.Tests;

/// <summary>How players get into a match, and who is still in it at its end.</summary>
public sealed class SessionTests : MultiplayerTest
{
    /// <summary>An address without services. A player who uses it can't come back before the test allows it.</summary>
    const string UnreachableUrl = "http://127.0.0.1:9/";

    /// <summary>Seconds.</summary>
    const int MatchDuration = 240;

    /// <summary>Lets the first player, who leads the room, open the next screen for all.</summary>
    void SwitchAllTo(eScreen screen)
    {
        contenders[0].Do(() => PhotonManager.SwitchToScreen(screen, forAll: true));
        // PhotonManager.Screen is the screen the room has agreed on, Shown the one a game
        // displays. For Ingame the first is enough, because the tests open that screen themselves
        // afterwards.
        RunUntilAll(() => PhotonManager.Screen == screen && (Shown == screen || screen == eScreen.Ingame), $"{screen}");
    }

    void Join(Contender friend, string code)
    {
        // JoinUniqueRoom takes no argument, so the code has to be set before it.
        friend.Do(() => Assert.True(friend.Session.SetRoomCode(code)));
        friend.Do(() => Open(eScreen.MatchMaking));
        friend.Do(() => Assert.True(friend.Session.JoinUniqueRoom()));
        RunUntil(friend, () => PhotonManager.IsUserActive, "the friends' room");
    }

    /// <summary>All players look for a match. When bots have filled the room, all go to the screen before the start.</summary>
    void EnterFight()
    {
        // Each player is in the room before the next one searches, so the player at index 0 of
        // contenders gets number 1, the next one number 2.
        contenders.ForEach(EnterMatchmaking);
        RunUntilAll(() => PhotonManager.IsUserRoomFull, "the others");
        SwitchAllTo(eScreen.PreFight);
    }

    /// <summary>
    /// Expects all contenders in one room. The room's switch doesn't open the screen here, so each
    /// game opens it and reports its arrival itself. On return the countdown is over in every
    /// contender's game, and challenges can be activated.
    /// </summary>
    void StartMatch()
    {
        SwitchAllTo(eScreen.Ingame);
        foreach (var each in contenders)
            each.Do(() =>
            {
                Open(eScreen.Ingame);
                MessageManagerScript.ReachedIngame();
            });

        RunUntilAll(() => PhotonConnectionHandler.Instance!.IsMatchRuning, "the countdown");
    }

    [Fact]
    public void A_match_fills_up_starts_for_all_at_once_and_goes_on_without_those_who_are_gone()
    {
        var ada = AddPlayer("Ada");
        // Taken before the search, so that the 10 to 30 seconds until the first bot include the
        // time for connecting.
        var openedAt = ada.Ask(() => Time.RealNow);
        EnterMatchmaking(ada);
        Assert.Equal(9, ada.Ask(() => Tickets));
        RunUntil(ada, () => PhotonManager.UsersConnectedInRoom == 2, "the first bot");
        Assert.InRange(ada.Ask(() => Time.RealNow) - openedAt, 10, 30);
        var ben = AddPlayer("Ben");
        EnterMatchmaking(ben);   // takes the place of a bot
        RunUntilAll(() => PhotonManager.UsersConnectedInRoom == 5, "three bots");
        SwitchAllTo(eScreen.PreFight);
        // Only the wager is entered here. Stake would also take the price out of the player's
        // cash.
        contenders.ForEach(each => each.Do(() => Assert.True(MultiplayerData.MyPlayerDetails!.AddWager())));
        // Bots set this trigger too. The wait ends once each bot in each contender's game has it.
        RunUntilAll(() => MultiplayerData.Players.Where(player => player.Details.IsBot)
            .All(bot => bot.Triggers.IsTriggerSet(PVP_PlayerTriggers.eTriggers.ReadyToPlay)), "the bots to be ready");

        Assert.Equal(5, ben.Ask(() => MultiplayerData.Players.Count(player => player.Details.picture != null)));

        StartMatch();

        // Looks the challenge up anew on each call, so after a victory it means the next one. It
        // reads static state and therefore belongs inside Do.
        AnalystScript Challenge() => PVP_ChallengesManager.Self.GetCurrentChallenge!.ChallengeAnalyst!;
        ada.Do(() => MissionChallengeManager.Self.ActivateChallenge(Challenge(), bActivate: true));
        RunUntil(ada, () => MultiplayerData.MyPlayerGameState!.IsSetupReady, "her first challenge");
        // The address changes before the connection drops. The other way round, Ada could be back
        // before the checks for her absence have run.
        ada.Do(() => OnlineServices.Use(UnreachableUrl));
        ada.DropConnection();
        Assert.False(ada.Ask(() => PersistentDataManager.CanFireWeapon));
        ada.Do(() => MissionChallengeManager.Self.SetChallengeCompleted(Challenge()));   // not sent yet, since the connection is lost
        // The lead passes to Ben once the room has noticed that Ada is lost.
        RunUntil(ben, () => PhotonManager.IsMaster, "Ben to lead");
        // The victory is held back while she is away: the count stays 0 here and becomes 1 after
        // her return, when the second challenge comes up.
        Assert.Equal(0, ada.Ask(() => MultiplayerData.MyPlayerGameState!.ChallengesFinished));
        ada.Do(() => OnlineServices.Use(services.Url));
        RunUntil(ada, () => PhotonManager.IsUserActive, "Ada's return");
        Assert.Equal(eScreen.Ingame, ada.Ask(() => Shown));
        RunUntil(ada, () => PVP_ChallengesManager.Self.CurrentIndex == 1, "her second challenge");
        Assert.True(ada.Ask(() => PersistentDataManager.CanFireWeapon));
        Assert.Equal(1, ada.Ask(() => MultiplayerData.MyPlayerGameState!.ChallengesFinished));
        // Number 1 is Ada. The victory she won offline must also reach the other games.
        RunUntil(ben, () => MultiplayerData.Find(1)!.Score.cc == 1, "her first challenge in Ben's game");

        RunUntil(ben, () => MultiplayerData.Players.Where(player => player.Details.IsBot).All(bot => MultiplayerData.IsTargetAchieved(bot.ActorNumber)),
            "the bots' last challenge");
        // Gives the last scores time to arrive in both games before the standings are compared.
        RunAll(6);

        // "number:completed challenges:seconds" of each player
        string Standings() => string.Join(' ', MultiplayerData.Standings.Select(score => $"{score.an}:{score.cc}:{score.tt:F2}"));
        // Both games work out the standings for themselves, so equal text means the same order,
        // the same victories and the same times to a hundredth of a second.
        Assert.Equal(ben.Ask(Standings), ada.Ask(Standings));

        ada.Do(() => MultiplayerData.MyPlayerTriggers!.SetTrigger(PVP_PlayerTriggers.eTriggers.PreviewResult, bUpdateNow: true));
        // The pause and the popup are obstacles: the end of the match has to reach Ada and close
        // what is open on her screen.
        ada.Do(CanvasHUDMain.Pause);
        ada.Do(() => D_Panel_SimpleOk.Open("Label_Caution", "Label_Caution"));
        Assert.True(ada.Ask(() => Q_StateManager.self!.IsPopupActive));
        ben.Do(() => PhotonManager.SwitchToScreen(eScreen.MatchEnd, forAll: true, isForced: true));
        RunUntil(ada, () => MultiplayerData.MyPlayerTriggers!.IsTriggerSet(PVP_PlayerTriggers.eTriggers.Rewarded), "Ada's pay");
        Assert.False(ada.Ask(() => Q_StateManager.self!.IsPopupActive));
        (int, ulong, ulong) Belongings() => (Cash, PersistentDataManager.TrophiesOwned(), PersistentDataManager.StatsPVP.played);
        var paid = ada.Ask(Belongings);
        ada.Do(PhotonManager.Quit);   // leaves first, as a faster machine does after the result
        RunUntil(ben, () => !PhotonManager.IsPlayerActive(1), "Ada's result");
        // Ada has been rewarded before she quits, so she is gone from the room but doesn't count
        // as someone who left the match.
        Assert.False(ben.Ask(() => MultiplayerData.HasLeft(1)));
        ada.CrashAndRestart();
        // Read after a restart, so the pay must have been saved before the crash, and starting
        // again must not pay or count the match twice.
        Assert.Equal(paid, Belongings());
        Assert.Equal(1UL, PersistentDataManager.StatsPVP.played);
    }

    static PVP_WageringManager Pot => PVP_ChallengesManager.Self.WageringManager;

    /// <summary>
    /// The order matters: the stake is entered into the pot first, and because of &amp;&amp;
    /// nothing is paid if the pot refuses it.
    /// </summary>
    void Stake(Contender contender) => contender.Do(() => Assert.True(MultiplayerData.MyPlayerDetails!.AddWager() && MatchDeposit.Pay(Pot.Currency, Pot.Price)));

    /// <summary>
    /// A search takes a ticket at once and a stake takes 500, so a player killed in PreFight has 9
    /// and 10,000. The next start gives both back, except for the ticket among friends. Once the
    /// match has begun, nothing comes back.
    /// </summary>
    [Theory]
    [InlineData(eScreen.MatchMaking, false, 10, 10_500)]
    [InlineData(eScreen.PreFight, false, 10, 10_500)]
    [InlineData(eScreen.PreFight, true, 9, 10_500)]   // counts as leaving friends, which costs the ticket
    [InlineData(eScreen.Ingame, false, 9, 10_000)]
    public void A_match_that_never_began_costs_nothing_when_the_game_is_killed(eScreen lastScreen, bool isAmongFriends, int tickets, int cash)
    {
        var ada = AddPlayer("Ada");
        if (isAmongFriends)
            Join(ada, services.CreateRoomCode());
        else
            EnterMatchmaking(ada);

        if (lastScreen >= eScreen.PreFight)
        {
            // The condition is true at once among friends, so that Ada goes on without waiting for
            // a full room.
            RunUntil(ada, () => isAmongFriends || PhotonManager.IsUserRoomFull, "the others");
            SwitchAllTo(eScreen.PreFight);
            Stake(ada);
            Assert.Equal((9, 10_000), ada.Ask(() => (Tickets, Cash)));
        }

        if (lastScreen == eScreen.Ingame)
        {
            StartMatch();
            // A second in flight lets the news of her start get round; a start that nobody has
            // heard of would still be refunded.
            RunAll(1);
        }

        ada.CrashAndRestart();
        // The second round stands for another start of the game: a deposit that has been paid back
        // must not be paid back again.
        for (var start = 0; start < 2; start++)
        {
            MatchDeposit.PayBack();
            Assert.Equal(tickets, Tickets);
            Assert.Equal(cash, Cash);
        }
    }

    /// <summary>
    /// The player gives up either right after the loss or in the middle of the way back, when a
    /// connection is already being made.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_player_who_leaves_as_the_connection_is_lost_or_comes_back_stays_at_home(bool isComingBack)
    {
        var ada = AddPlayer("Ada");
        EnterFight();
        Stake(ada);
        ada.Do(() => PhotonManager.Disconnect(bManually: false, bReconnect: false));
        if (isComingBack)
            RunUntil(ada, () => ada.Photon.State == PhotonManager.eState.RE_CONNECTING_TO_MASTER, "the way back");

        ada.Session.GiveUp();
        // Long enough for an attempt still under way to put her back into a room, which must not
        // happen after she has given up.
        RunAll(5);
        Assert.Equal((false, 10, 10_500), ada.Ask(() => (PhotonManager.IsUserConnectedToRoom, Tickets, Cash)));
    }

    [Fact]
    public void A_stake_is_in_the_pot_as_long_as_its_owner_is_there_and_for_good_once_they_fly()
    {
        var ada = AddPlayer("Ada");
        var ben = AddPlayer("Ben");
        EnterFight();
        contenders.ForEach(Stake);
        // Each stake has to be known in both games, not just in that of the player who paid it.
        RunUntilAll(() => Pot.HasWagered(1) && Pot.HasWagered(2), "both stakes");
        ben.Do(() => OnlineServices.Use(UnreachableUrl));
        ben.DropConnection();
        // Before the start a stake counts only while its owner is connected; it leaves the pot
        // here and is back with Ben below.
        RunUntil(ada, () => !Pot.HasWagered(2), "the pot without Ben's stake");
        ben.Do(() => OnlineServices.Use(services.Url));
        RunUntilAll(() => PhotonManager.IsUserActive && Pot.HasWagered(2), "Ben's return");
        StartMatch();
        // Waits until Ada's game knows that Ben has started. From then on his stake stays, even
        // though he quits.
        RunUntil(ada, () => MultiplayerData.Find(2)!.Triggers.IsTriggerSet(PVP_PlayerTriggers.eTriggers.MatchStarted), "Ben's start");
        ben.Do(PhotonManager.Quit);
        RunUntil(ada, () => PhotonManager.Instance!.Room!.Find(2) == null, "Ben's end");
        Assert.True(ada.Ask(() => Pot.HasWagered(2) && MultiplayerData.HasLeft(2)));
        ada.Do(() => MultiplayerData.MyPlayerTriggers!.SetTrigger(PVP_PlayerTriggers.eTriggers.PreviewResult, bUpdateNow: true));
        Assert.True(ada.Ask(() => MultiplayerData.HaveAllPlayersHasTrigger(PVP_PlayerTriggers.eTriggers.PreviewResult, bIgnoreBots: true)));   // without Ben

        // Number 8 has no stake yet, so the refusals come from the amount or the currency: one too
        // little, one too much, and the right price in the wrong currency.
        foreach (var (currency, price) in new[] { (Pot.Currency, Pot.Price - 1), (Pot.Currency, Pot.Price + 1), (CurrencyType.Premium, Pot.Price) })
            Assert.False(Pot.AddWager(8, currency, price));

        // a changed pot of a newer version (m) adds no stakes and removes none
        ada.Do(() =>
        {
            // Turning number 1 into 9 tries both changes at once, removing one stake and adding
            // another. Deserialize still returns true, so the result has to be read from the
            // stakes.
            var changedPot = Pot.Serialize().Replace("\"an\":1,", "\"an\":9,").Replace($"\"m\":{Pot.m}", $"\"m\":{Pot.m + 1}");
            Assert.True(Pot.Deserialize(new() { [PVP_WageringManager.Key] = changedPot }));
        });
        Assert.True(ada.Ask(() => Pot.HasWagered(1) && Pot.HasWagered(2) && !Pot.HasWagered(9)));

        // Ben gets nothing, also when the result is shown without the room
        foreach (var leave in new[] { () => MultiplayerData.CalculateResult(), PhotonManager.Quit })
        {
            ada.Do(leave);
            var prize = ada.Ask(() => MatchPrize.FromScore(MultiplayerData.Find(2)!.Score));
            Assert.Equal(0, prize.PotWinnings);
            Assert.Equal(0, prize.Trophies);
            Assert.Empty(prize.Rewards);
        }

        // A counter-check: Ada does get trophies, so Ben's zeros aren't simply the result of a
        // calculation that gives nobody anything.
        Assert.NotEqual(0, ada.Ask(() => MatchPrize.FromScore(MultiplayerData.Find(1)!.Score).Trophies));
    }

    /// <summary>
    /// Ben, Ada, Cleo and Dan are 1 to 4. Ben leads and quits in flight, Ada finishes and then
    /// leaves, and Cleo is away during both. Cleo and Dan must then agree on 2, 3, 4, 1: Ada keeps
    /// the first place and Ben falls behind everybody. The pot of 4 times 500 is split into 1200,
    /// 600 and 200, and Ben gets nothing.
    /// </summary>
    [Fact]
    public void Players_who_leave_in_flight_stand_behind_all_who_stay_also_for_a_player_who_was_lost_meanwhile()
    {
        var ben = AddPlayer("Ben");
        var ada = AddPlayer("Ada");
        var cleo = AddPlayer("Cleo");
        var dan = AddPlayer("Dan");
        var code = services.CreateRoomCode();
        contenders.ForEach(each => Join(each, code));
        SwitchAllTo(eScreen.PreFight);
        contenders.ForEach(Stake);
        RunUntilAll(() => Pot.Stakes.Count == 4, "all stakes");
        // Only Dan's game gets the panel whose text shows changes of place; the test reads the
        // news of Ben's end from it.
        dan.Do(() => new SceneObject("HUD").Box("Standings").Add<Pvp_PlayerStats>());
        StartMatch();
        Win(ben, challenge: 0);
        RunUntil(cleo, () => MultiplayerData.Standings[0].an == 1, "Ben's lead");

        cleo.Do(() => OnlineServices.Use(UnreachableUrl));
        cleo.DropConnection();
        ben.Do(PhotonManager.Quit);
        // Dan was fourth. Ben drops to the end, so Dan moves up to third, past Ben. The name is
        // compared in its escaped form because the panel shows it that way.
        RunUntil(dan, () => Scene.Find(o => o.Get<Text>()?.Value == $"Third place, past {Utility.EscapeName("Ben")}") != null, "the news of Ben's end");
        WinAll(ada);
        RunUntil(dan, () => MultiplayerData.Find(2)!.Triggers.IsTriggerSet(PVP_PlayerTriggers.eTriggers.PreviewResult), "Ada's result");
        ada.Do(PhotonManager.Quit);   // has finished, and so keeps her place
        RunUntil(dan, () => PhotonManager.Instance!.Room!.Find(2) == null, "Ada's end");
        cleo.Do(() => OnlineServices.Use(services.Url));
        RunUntil(cleo, () => PhotonManager.IsUserActive, "Cleo's return");
        foreach (var observer in new[] { cleo, dan })
        {
            Assert.Equal([2, 3, 4, 1], observer.Ask(() => MultiplayerData.Standings.Select(score => score.an).ToList()));
            Assert.Equal([1200, 600, 200, 0], observer.Ask(() => MultiplayerData.Standings.Select(score => MatchPrize.FromScore(score).PotWinnings).ToList()));
        }
    }

    /// <summary>
    /// Compares the message on display with the translated text for a successful return, and so is
    /// false while the message still speaks of trying.
    /// </summary>
    static bool HasReconnected => PhotonConnectionHandler.Instance!.InfoText == LocalizationPlatform.GetTranslatedText("Label_reConnectedToRoomTxt");

    [Fact]
    public void A_player_who_is_lost_again_at_once_comes_back_once_more()
    {
        var ada = AddPlayer("Ada");
        EnterMatchmaking(ada);
        // Each loss follows as soon as the message of the return appears, without a pause in which
        // counters or timers could settle.
        for (var loss = 0; loss < 3; loss++)
        {
            ada.DropConnection();
            RunUntil(ada, () => HasReconnected, "her return");
        }

        Assert.True(ada.Ask(() => PhotonManager.IsUserActive));
    }

    [Fact]
    public void A_player_who_comes_back_too_often_tries_again_and_flies_on()
    {
        var ada = AddPlayer("Ada");
        EnterFight();
        StartMatch();
        ada.Do(() =>
        {
            for (var i = 0; i < 200; i++)
                ada.Photon.Client.Kick(PhotonManager.MyActorNumber);   // refused, but counted
        });
        var tries = 0;
        ada.Do(() => PhotonManager.OnPlayerDisconnected.Add((_, _, _) => tries++));
        // Only Ada's game is stepped, not the lockstep. The 300 frames make ten seconds for her,
        // while the short sleeps leave real time for the sockets to deliver answers.
        for (var frame = 0; frame < 300; frame++)
        {
            ada.Game.Step();   // the services' clock stands still, so they refuse each return
            Thread.Sleep(2);
            if (ada.Photon.State == PhotonManager.eState.RE_CONNECTING_TO_MASTER)
                ((IRoomListener)ada.Photon).JoinFailed(JoinRequest.Rejoin, PhotonManager.TooManyAttemptsCode, "Too often");   // the reason, if it still arrives
        }

        // At least two tries show that she doesn't give up after a refusal, at most ten that she
        // pauses between them instead of trying in each frame.
        Assert.InRange(tries, 2, 10);   // in ten seconds
        // Being sent to the end also stops the wait, so a failure shows in the check below and not
        // as a wait that runs out.
        RunUntil(ada, () => PhotonManager.IsUserActive || MultiplayerData.currentScreen == eScreen.MatchEnd, "her return");
        RunAll(3);
        Assert.True(ada.Ask(() => ada.Session.IsMatchRuning && PhotonManager.IsUserActive));
    }

    [Fact]
    public void A_player_who_is_lost_at_the_end_of_a_match_need_not_wait_once_the_results_leave_the_room()
    {
        var ada = AddPlayer("Ada");
        EnterMatchmaking(ada);
        // She already has her reward, so nothing in the room is worth waiting for.
        ada.Do(() => MultiplayerData.MyPlayerTriggers!.SetTrigger(PVP_PlayerTriggers.eTriggers.Rewarded, bUpdateNow: true));
        ada.Do(() => Open(eScreen.MatchEnd));
        ada.DropConnection();
        // Makes sure that she really is on her way back; otherwise the missing text at the end
        // would prove nothing.
        RunUntil(ada, () => ada.Session.InfoText != null, "the way back");
        ada.Do(() => Open(eScreen.Result));
        ada.Do(PhotonManager.Quit);
        // Five more seconds show that no further attempt brings the text back.
        RunAll(5);
        Assert.Null(ada.Ask(() => ada.Session.InfoText));
    }

    [Fact]
    public void Messages_sent_into_a_dead_connection_arrive_once_the_player_is_back()
    {
        using var proxy = new CuttableProxy(services.Url);
        var ben = AddPlayer("Ben");
        var ada = AddPlayer("Ada");
        // Only Ada goes through the proxy, so Ben's connection holds during her outages. She is
        // number 2, as she joined after him.
        ada.Do(() => OnlineServices.Use(proxy.Url));
        EnterFight();
        SendDuringOutage(() =>
        {
            Stake(ada);
            ada.Do(() => MultiplayerData.MyPlayerTriggers!.SetTrigger(PVP_PlayerTriggers.eTriggers.ReadyToPlay, bUpdateNow: true));
        });
        RunUntil(ben, () => Pot.HasWagered(2) && MultiplayerData.Find(2)!.Triggers.IsTriggerSet(PVP_PlayerTriggers.eTriggers.ReadyToPlay), "Ada's stake");

        SwitchAllTo(eScreen.Ingame);
        contenders.ForEach(each => each.Do(() => Open(eScreen.Ingame)));
        ben.Do(MessageManagerScript.ReachedIngame);
        SendDuringOutage(() => ada.Do(MessageManagerScript.ReachedIngame));
        RunUntilAll(() => PhotonConnectionHandler.Instance!.IsMatchRuning, "the start");

        // Sends between the cut and the close, while Ada's game still takes the connection for
        // alive. The messages go nowhere at first and must be sent again after her return. The
        // address stays the same, so she comes back through the proxy.
        void SendDuringOutage(Action send)
        {
            // IsUserActive can still be true from before the loss. A different room object proves
            // that she has joined again.
            var before = ada.Photon.Room;
            proxy.Cut();
            send();
            ada.Do(proxy.CloseGameConnections);
            RunUntil(ada, () => PhotonManager.IsUserActive && ada.Photon.Room != before, "her return");
        }
    }

    /// <summary>
    /// After 20 seconds Ada gets back in, the others learn that she flies, and the match costs its
    /// ticket and 500. After 70 seconds she is too late and nobody has heard of her start, so she
    /// has 10 tickets and 10,500 again.
    /// </summary>
    [Theory, InlineData(20, 9, 10_000), InlineData(70, 10, 10_500)]
    public void A_match_costs_nothing_until_the_others_have_heard_that_the_player_flies(float absence, int tickets, int cash)
    {
        using var proxy = new CuttableProxy(services.Url);
        var ben = AddPlayer("Ben");
        var ada = AddPlayer("Ada");
        ada.Do(() => OnlineServices.Use(proxy.Url));
        EnterFight();
        contenders.ForEach(Stake);
        SwitchAllTo(eScreen.Ingame);
        contenders.ForEach(each => each.Do(() => Open(eScreen.Ingame)));
        contenders.ForEach(each => each.Do(MessageManagerScript.ReachedIngame));
        RunUntilAll(() => PhotonManager.Instance!.IsMatchStarted, "the countdown");
        proxy.Cut();
        // Ends the countdown by hand in Ada's game after the cut, so that she starts although the
        // news can't leave her machine.
        ada.Do(() => PhotonManager.OnCountDownEnded.Raise(0, 5, PhotonManager.StartMatchTag));   // its start, and its length in seconds
        Assert.True(ada.Session.IsMatchStarted);   // she flies
        // Without this she could return through the proxy as soon as its connections close, and
        // the absence would be too short.
        ada.Do(() => OnlineServices.Use(UnreachableUrl));
        proxy.CloseGameConnections();
        RunAll(absence);
        ada.Do(() => OnlineServices.Use(services.Url));
        RunUntil(ada, () => PhotonManager.IsUserActive || MultiplayerData.currentScreen == eScreen.MatchEnd, "the match, or being sent to its end");
        RunAll(3);
        // Both sides have to agree: Ben's pot contains her stake exactly if she has paid for it.
        Assert.Equal(cash == 10_000, ben.Ask(() => Pot.HasWagered(2)));
        ada.Do(() => Open(eScreen.Home));
        Assert.Equal((tickets, cash), ada.Ask(() => (Tickets, Cash)));
    }

    [Fact]
    public void A_player_who_is_lost_before_the_first_challenge_comes_to_the_second_all_the_same()
    {
        var ada = AddPlayer("Ada");
        EnterFight();
        StartMatch();
        ada.DropConnection();
        // Starting and winning happen in one step while she is offline, so neither has been sent
        // when she returns. The second challenge must still follow.
        ada.Do(() =>
        {
            var first = PVP_ChallengesManager.Self.GetCurrentChallenge!.ChallengeAnalyst!;
            MissionChallengeManager.Self.ActivateChallenge(first, bActivate: true);
            MissionChallengeManager.Self.SetChallengeCompleted(first);
        });
        RunUntil(ada, () => PVP_ChallengesManager.Self.CurrentIndex == 1, "her second challenge");
    }

    [Fact]
    public void A_player_who_misses_the_start_flies_all_the_same_when_the_leader_has_finished_already()
    {
        var ben = AddPlayer("Ben");
        var ada = AddPlayer("Ada");
        EnterFight();
        SwitchAllTo(eScreen.Ingame);
        contenders.ForEach(each => each.Do(() => Open(eScreen.Ingame)));
        contenders.ForEach(each => each.Do(MessageManagerScript.ReachedIngame));
        ada.Do(() => OnlineServices.Use(UnreachableUrl));
        ada.DropConnection();
        RunUntil(ben, () => ben.Session.IsMatchRuning, "Ben's start");
        // Without forAll only Ben moves on. Ada returns to a room whose leader is already past the
        // fight, and must start her own flight instead of being sent to the end.
        ben.Do(() => PhotonManager.SwitchToScreen(eScreen.ResultPreview, isForced: true));
        RunUntil(ben, () => Shown == eScreen.ResultPreview, "Ben's end");
        ada.Do(() => OnlineServices.Use(services.Url));
        RunUntil(ada, () => ada.Session.IsMatchStarted, "Ada's start");
        Assert.NotEqual(eScreen.MatchEnd, ada.Ask(() => MultiplayerData.currentScreen));
    }

    /// <summary>
    /// Waits for the challenge with this index, counted from 0, so victories have to be asked for
    /// in order. The second between start and victory gives the challenge a duration.
    /// </summary>
    void Win(Contender contender, int challenge)
    {
        RunUntil(contender, () => PVP_ChallengesManager.Self.CurrentIndex == challenge, "the next challenge");
        contender.Do(() => MissionChallengeManager.Self.ActivateChallenge(PVP_ChallengesManager.Self.GetCurrentChallenge!.ChallengeAnalyst!, bActivate: true));
        RunAll(1);
        contender.Do(() => MissionChallengeManager.Self.SetChallengeCompleted(PVP_ChallengesManager.Self.GetCurrentChallenge!.ChallengeAnalyst!));
    }

    /// <summary>
    /// Covers the three challenges of the shipped match, 0 to 2. The wait before the result is
    /// needed because the last victory isn't counted at once.
    /// </summary>
    void WinAll(Contender contender)
    {
        for (var challenge = 0; challenge < 3; challenge++)
            Win(contender, challenge);

        RunUntil(contender, () => MultiplayerData.IsMyTargetAchieved, "the last challenge");
        contender.Do(() => Open(eScreen.ResultPreview));
    }

    [Fact]
    public void Nobody_is_paid_for_a_place_that_a_latecomer_may_still_take()
    {
        var ada = AddPlayer("Ada");
        var ben = AddPlayer("Ben");
        EnterFight();
        StartMatch();
        WinAll(ada);
        // The place is the worst that Ada can still end up with: Ben is flying and could need less
        // time, so she gets 2 for now.
        RunUntil(ada, () => PersistentDataManager.playerData!.UnpaidPlace == 2, "her place behind Ben, who may still be faster");
        // The place must not improve merely because time passes. It becomes 1 only when Ben quits.
        RunAll(1);
        Assert.Equal(2, ada.Ask(() => PersistentDataManager.playerData!.UnpaidPlace));
        ben.Do(PhotonManager.Quit);
        RunUntil(ada, () => PersistentDataManager.playerData!.UnpaidPlace == 1, "Ben's end");
    }

    [Fact]
    public void A_player_who_has_finished_need_not_wait_for_the_prize()
    {
        var ada = AddPlayer("Ada");
        EnterFight();
        Stake(ada);
        StartMatch();
        WinAll(ada);
        RunUntil(ada, () => PersistentDataManager.playerData!.UnpaidPlace == 1, "her place");
        // Shows that the match is still going on, so her first place is settled without waiting
        // for the others.
        Assert.False(ada.Ask(() => MultiplayerData.Players.All(player => MultiplayerData.IsTargetAchieved(player.ActorNumber))));   // the others still fly
        (int, int, ulong) Belongings() => (Cash, PersistentDataManager.GetCurrencyOwned("BattleTokens"), PersistentDataManager.StatsPVP.wins);
        // Noted before the crash, because the pot belongs to the running match. The checks after
        // the restart compare with these values.
        var ((cash, tokens, wins), share) = ada.Ask(() => (Belongings(), Pot.GetWinningAmount(rank: 1, an: 1)));
        Assert.True(share >= Pot.Price);
        ada.CrashAndRestart();
        // The prize is paid on the first round only. Three victories bring 3 times 10 tokens and
        // the first place 120, which makes 150 in all; the cash grows by her share of the pot.
        for (var start = 0; start < 2; start++)
        {
            MatchPrize.PayOutstandingPrize();
            Assert.Equal((cash + share, tokens + 120 + 3 * 10, wins + 1), Belongings());   // tokens for the first place, and for each challenge
        }
    }

    [Fact]
    public void A_player_who_sleeps_through_the_end_of_a_match_is_paid_for_their_place()
    {
        const int SleepDuration = 48;
        var ben = AddPlayer("Ben");
        var ada = AddPlayer("Ada");
        EnterFight();
        contenders.ForEach(Stake);
        StartMatch();
        // Ada has flown for 240 - 45 = 195 seconds. Her 48 seconds of sleep take the match to 243,
        // so it is over before she wakes.
        RunAll(MatchDuration - 45);
        ada.DropConnection();
        // Outside the lockstep her game gets no frames, as on a machine that sleeps. It is put
        // back before Sleep tells it how much time has passed.
        games.Remove(ada.Game);
        RunAll(SleepDuration);
        ben.Do(() => Open(eScreen.ResultPreview));
        ben.Do(() => PhotonManager.SwitchToScreen(eScreen.MatchEnd, forAll: true, isForced: true));
        RunUntil(ben, () => PhotonManager.Screen == eScreen.MatchEnd, "the end");
        games.Add(ada.Game);
        ada.Sleep(SleepDuration);
        RunUntil(ada, () => MultiplayerData.currentScreen == eScreen.MatchEnd, "the end in Ada's game");
        Assert.All(contenders, each => Assert.True(each.Ask(() => MultiplayerData.MyPlayerTriggers!.IsTriggerSet(PVP_PlayerTriggers.eTriggers.Rewarded))));
    }

    [Fact]
    public void A_player_whose_clock_is_late_is_paid_when_the_host_ends_the_match_at_once()
    {
        // Only Ada's game uses this clock, so the delay set later affects neither Ben nor the
        // services.
        var clock = new LateClock(services.Clock);
        var ben = AddPlayer("Ben");
        var ada = AddPlayer("Ada", clock);
        EnterFight();
        contenders.ForEach(Stake);
        StartMatch();
        RunUntil(ben, () => MissionManagerScript.MissionTimeElapsed > MatchDuration - 1, "the last second");
        // The services move on by a second and Ada's clock falls back by the same second, so for
        // her no time has passed. Ben ends a match that has, by her clock, not quite run out.
        clock.Delay = TimeSpan.FromSeconds(1);
        services.Clock.Move(clock.Delay);
        ben.Do(() => PhotonManager.SwitchToScreen(eScreen.MatchEnd, forAll: true, isForced: true));
        RunUntil(ada, () => MultiplayerData.currentScreen == eScreen.MatchEnd, "the end");
        Assert.True(ada.Ask(() => MultiplayerData.MyPlayerTriggers!.IsTriggerSet(PVP_PlayerTriggers.eTriggers.Rewarded)));
    }

    /// <summary>
    /// Ada has paid her ticket and stake but is lost in PreFight, and returns when the room no
    /// longer takes anybody in. She must end up at home with both refunded, among friends as well,
    /// because she didn't choose to leave.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_player_who_comes_back_too_late_for_the_fight_has_paid_nothing(bool isAmongFriends)
    {
        var ada = AddPlayer("Ada");
        var ben = AddPlayer("Ben");
        var code = services.CreateRoomCode();
        foreach (var each in contenders)
            if (isAmongFriends)
                Join(each, code);
            else
                EnterMatchmaking(each);

        SwitchAllTo(eScreen.PreFight);
        Stake(ada);
        ada.Do(() => OnlineServices.Use(UnreachableUrl));
        ada.DropConnection();
        // Ben can move the room on to the fight only once the lead has passed to him.
        RunUntil(ben, () => PhotonManager.IsMaster, "Ben to lead");
        ben.Do(() => PhotonManager.SwitchToScreen(eScreen.Ingame, forAll: true));
        ben.Do(() => Open(eScreen.Ingame));
        ben.Do(MessageManagerScript.ReachedIngame);
        RunUntil(ben, () => ben.Session.IsMatchRuning, "Ben's start");
        RunAll(35);   // a match takes nobody in after half a minute
        // She has heard nothing of the start and still sees the screen on which she was lost.
        Assert.Equal(eScreen.PreFight, ada.Ask(() => Shown));
        ada.Do(() => MultiplayerData.ToggleRoomEvents(false));
        ada.Do(() => MultiplayerData.ToggleRoomEvents(true));   // listens after the session does, as in a second match
        ada.Do(() => OnlineServices.Use(services.Url));
        RunUntil(ada, () => Shown == eScreen.Home, "Ada's way home");
        Assert.Empty(ada.Errors);
        Assert.Equal((10, 10_500), ada.Ask(() => (Tickets, Cash)));
    }

    [Fact]
    public void Strangers_who_come_and_go_leave_their_places_to_bots()
    {
        var ada = AddPlayer("Ada");
        var ben = AddPlayer("Ben");
        EnterMatchmaking(ada);
        // The room has five places. If a visitor's place stayed taken after the visit, five visits
        // would fill it and leave no room for the bots.
        for (var visit = 0; visit < 5; visit++)
        {
            EnterMatchmaking(ben);
            RunUntil(ada, () => PhotonManager.Instance!.PlayersData.Values.Any(member => member.NickName == "Ben"), "Ben");
            ben.Do(ben.Session.LeaveRoom);
            // Waits for the room to drop Ben before he comes again, so that each visit is a new
            // entry.
            RunUntil(ada, () => PhotonManager.Instance!.Room!.Members.All(member => member.Nick != "Ben"), "Ben's end");
        }

        RunUntil(ada, () => PhotonManager.UsersConnectedInRoom == 5, "four bots");
        // A full room alone doesn't show who is in it, so the list of players is searched for a
        // leftover of Ben.
        Assert.DoesNotContain("Ben", ada.Ask(() => MultiplayerData.Players.Select(player => player.Details.name).ToList()));
    }

    [Fact]
    public void An_idle_player_is_out_after_a_minute_and_pays_for_the_next_match()
    {
        var ada = AddPlayer("Ada");
        EnterFight();
        StartMatch();
        // Ninety seconds are more than the minute allowed, but a player who moves the mouse isn't
        // idle.
        RunAll(90);
        Assert.True(ada.Ask(() => PhotonManager.IsUserActive));

        ada.MovesMouse = false;
        // The sleep is longer than the limit, too, and must not count. The minute begins when the
        // game wakes, which is why touchedAt is taken after it.
        ada.Sleep(100);   // asleep, as a closed laptop
        var touchedAt = ada.Ask(() => Time.RealNow);
        RunAll(3);
        Assert.True(ada.Ask(() => PhotonManager.IsUserActive));
        RunUntil(ada, () => !PhotonManager.IsUserActive, "the end for the idle player");
        Assert.InRange(ada.Ask(() => Time.RealNow) - touchedAt, 60, 70);
        // An idle player loses the ticket, unlike one who never got to fly. The next search
        // therefore goes from 9 to 8.
        Assert.Equal((eScreen.MatchEnd, 9), ada.Ask(() => (MultiplayerData.currentScreen, Tickets)));

        ada.MovesMouse = true;
        ada.Do(() => Open(eScreen.Home));
        Assert.Contains("Match_Idle_Title", ada.Ask(PopupTexts));
        EnterMatchmaking(ada);
        // The new search must also forget that the last match had started, or its ticket could
        // count as used before anybody flies.
        Assert.Equal((8, false), ada.Ask(() => (Tickets, ada.Session.IsMatchStarted)));
    }

    /// <summary>
    /// Needs an open popup and throws without one. It gives the keys of the texts, such as
    /// Match_Idle_Title, not the translated words.
    /// </summary>
    static List<string> PopupTexts() => [.. Q_StateManager.self!.CurrentActivePopup!.GetAllBelow<Text>().Select(text => text.Value)];

    /// <summary>
    /// A restart makes the services forget the room, which gives one reason. An absence of 70
    /// seconds from a room that still exists gives the other.
    /// </summary>
    [Theory, InlineData(true, "Match_Gone_Body"), InlineData(false, "Match_RuleReturn")]
    public void A_player_who_cannot_come_back_into_a_match_hears_why(bool isRoomForgotten, string reason)
    {
        var ada = AddPlayer("Ada");
        EnterFight();
        StartMatch();
        RunAll(2);
        if (isRoomForgotten)
            services.Restart();
        else
        {
            ada.Do(() => OnlineServices.Use(UnreachableUrl));
            ada.DropConnection();
            RunAll(70);
            ada.Do(() => OnlineServices.Use(services.Url));
        }

        RunUntil(ada, () => MultiplayerData.currentScreen == eScreen.MatchEnd, "the end");
        ada.Do(() => Open(eScreen.Home));
        Assert.Contains(reason, ada.Ask(PopupTexts));
    }

    [Fact]
    public void A_player_reads_no_place_in_a_match_that_is_gone()
    {
        var ada = AddPlayer("Ada");
        EnterFight();
        StartMatch();
        ada.Do(() => Open(eScreen.ResultPreview));
        RunAll(1);
        // The place must be visible first, or its absence after the restart would prove nothing.
        Assert.True(ada.Ask(IsPlaceShown));
        services.Restart();
        RunUntil(ada, () => MultiplayerData.currentScreen == eScreen.MatchEnd, "the end");
        // The match has ended underneath while the same screen stays open, so the place has to
        // disappear without a change of screen.
        Assert.Equal((eScreen.ResultPreview, false), ada.Ask(() => (Shown, IsPlaceShown())));

        static bool IsPlaceShown() => Scene.Find(o => o.Name == "Place") != null;
    }

    [Fact]
    public void A_player_who_waits_for_others_goes_on_in_a_new_room_when_the_services_have_forgotten_the_old_one()
    {
        var ada = AddPlayer("Ada");
        EnterMatchmaking(ada);
        // Waits until the connection knows her screen, so that the restart hits a player who is
        // fully in matchmaking.
        RunUntil(ada, () => ada.Photon.LastScreen == eScreen.MatchMaking, "her screen");
        services.Restart();
        // Two waits are needed: right after the restart she still counts as active, and a single
        // wait for that would end before the loss.
        RunUntil(ada, () => !PhotonManager.IsUserActive, "the loss");
        RunUntil(ada, () => PhotonManager.IsUserActive, "a new room");
        // The new room is part of the same search, so no second ticket is taken.
        Assert.Equal((eScreen.MatchMaking, 9), ada.Ask(() => (Shown, Tickets)));
    }

    [Fact]
    public void Friends_meet_by_a_code_and_a_player_who_leaves_before_the_fight_gets_back_what_the_rules_say()
    {
        var ada = AddPlayer("Ada");
        var ben = AddPlayer("Ben");
        var code = "";
        ada.Do(() =>
        {
            Open(eScreen.PlayWithFriends);
            PhotonConnectionHandler.OnRoomCodeAvailable.Add(roomCode => code = roomCode);
            ada.Session.GetUniqueRoomCode();
        });
        RunUntil(ada, () => code != "", "the code");
        // 6 is the region "eu", 1 the separator and 5 the places; six digits for the room follow.
        Assert.Matches("^615[0-9]{6}$", code);
        // Ben starts out in another region, so the code itself has to bring him to Ada's.
        ben.Do(() => ben.Session.ConnectToServer("asia"));
        RunUntil(ben, () => ben.Photon.ConnectedRegion == "asia", "another region");
        contenders.ForEach(each => Join(each, code));
        RunUntilAll(() => PhotonManager.CurrentRoomName == code && PhotonManager.UsersConnectedInRoom == 2, "each other");

        ben.Do(ben.Session.LeaveRoom);
        // Leaving friends costs the ticket, so it stays at 9. Leaving strangers, as in the next
        // search, gives it back: 9, 8, 9.
        Assert.Equal((eScreen.Home, 9), ben.Ask(() => (Shown, Tickets)));
        EnterMatchmaking(ben);
        Assert.Equal(8, ben.Ask(() => Tickets));
        ben.Do(ben.Session.LeaveRoom);
        Assert.Equal((eScreen.Home, 9), ben.Ask(() => (Shown, Tickets)));

        // losing the connection to friends isn't leaving them
        ada.DropConnection();
        Assert.Equal(9, ada.Ask(() => Tickets));
        // Giving up after a loss returns the ticket, although the room was one of friends.
        ada.Do(ada.Session.GiveUp);
        Assert.Equal((eScreen.Home, 10), ada.Ask(() => (Shown, Tickets)));
    }

    [Fact]
    public void A_player_who_loses_friends_before_anybody_flies_has_paid_nothing()
    {
        var ben = AddPlayer("Ben");
        var ada = AddPlayer("Ada");
        var code = services.CreateRoomCode();
        contenders.ForEach(each => Join(each, code));
        SwitchAllTo(eScreen.PreFight);
        ada.DropConnection();
        // The return brings up the popup whose button is clicked next.
        RunUntil(ada, () => HasReconnected, "her return");
        ada.Do(() => Q_StateManager.self!.CurrentActivePopup!.GetBelow<Button>(inactiveToo: true)!.Click());   // closes only the news: she stays in the room
        Assert.Equal((eScreen.PreFight, true, null), ada.Ask(() => (Shown, PhotonManager.IsUserActive, ada.Session.InfoText)));

        SwitchAllTo(eScreen.Ingame);
        contenders.ForEach(each => each.Do(() => Open(eScreen.Ingame)));
        contenders.ForEach(each => each.Do(MessageManagerScript.ReachedIngame));
        // Ben gives up while he is connected, which counts as leaving. Ada loses the same room
        // through the restart alone, and so gets her ticket back.
        ben.Do(ben.Session.GiveUp);
        services.Restart();   // the room is lost just after she has begun the countdown
        RunUntil(ada, () => MultiplayerData.currentScreen == eScreen.MatchEnd, "the end");
        contenders.ForEach(each => each.Do(() => Open(eScreen.Home)));
        Assert.Equal(10, ada.Ask(() => Tickets));
        Assert.Equal(9, ben.Ask(() => Tickets));   // Ben has left the match, which costs his ticket
    }

    /// <summary><paramref name="wrongCodeCount"/> counts wrong codes that others behind the same address have tried.</summary>
    [Theory, InlineData(0, "There is no such room"), InlineData(30, "Too often. Wait a minute.")]
    public void A_player_who_mistypes_a_code_hears_of_it_and_pays_nothing(int wrongCodeCount, string words)
    {
        // Done before Ada exists, so that the limit for the shared address is already used up when
        // she tries for the first time.
        TryWrongCodes(wrongCodeCount);
        var ada = AddPlayer("Ada");
        // The code has a valid form and is accepted here; only the services can tell that there is
        // no such room.
        ada.Do(() => Assert.True(ada.Session.SetRoomCode("615000000")));
        ada.Do(() => Open(eScreen.MatchMaking));
        ada.Do(() => Assert.True(ada.Session.JoinUniqueRoom()));
        RunUntil(ada, () => Shown == eScreen.Home, "the way home");
        Assert.Equal(10, ada.Ask(() => Tickets));
        Assert.Contains(words, ada.Ask(() => Q_StateManager.self!.CurrentActivePopup!.GetAllBelow<Text>().Select(text => text.ShownText)));
    }

    /// <summary>
    /// Talks to the services over a bare socket, without a game: one greeting, then the given
    /// number of attempts to join. Task.Run keeps the awaits off the test's own context, so that
    /// Wait can block without a deadlock.
    /// </summary>
    void TryWrongCodes(int count) => Task.Run(async () =>
    {
        using var socket = new ClientWebSocket();
        // Turns the address into one for web sockets, http into ws, with the path for rooms at its
        // end.
        await socket.ConnectAsync(new($"{services.Url.Replace("http", "ws")}rooms"), default);
        Task Send(string message) => socket.SendAsync(Encoding.UTF8.GetBytes(message), WebSocketMessageType.Text, true, default);
        await Send("""{"t":"hello","app":"","version":"1","region":"","nick":"","user":""}""");
        for (var i = 0; i < count; i++)
            await Send("""{"t":"join","room":"615000000","max":5,"visible":false,"hold":0,"empty":0,"p":{}}""");

        // Reads count + 1 answers, 31 for 30 codes. Returning earlier could let Ada try before all
        // wrong codes have been counted.
        for (var answers = 0; answers <= count; answers++)   // the hello is answered, too
            await socket.ReceiveAsync(new byte[1000], default);
    }).Wait();

    [Theory, InlineData(false), InlineData(true)]
    public void A_search_that_began_without_a_network_goes_on_once_it_is_back(bool isAmongFriends)
    {
        var ada = AddPlayer("Ada");
        var hasNetwork = false;
        var code = "";
        // The function reads the local variable on each call, so setting it to true later brings
        // the network back without replacing the function.
        ada.Do(() => Game.Current.Web.HasNetwork = () => hasNetwork);
        ada.Do(() => PhotonConnectionHandler.OnRoomCodeAvailable.Add(roomCode => code = roomCode));
        ada.Do(() => Open(isAmongFriends ? eScreen.PlayWithFriends : eScreen.MatchMaking));
        RunAll(1);   // long enough for the search and the check of the network
        // The results aren't checked, since neither request can succeed yet. What counts is that
        // the request is remembered and carried out later.
        ada.Do(() =>
        {
            if (isAmongFriends)
                ada.Session.GetUniqueRoomCode();
            else
                ada.Session.JoinOrCreateRoom("", 5, "");
        });
        // Leaves the request waiting for several seconds, so that it must survive more than a
        // brief gap.
        RunAll(5.5f);
        hasNetwork = true;
        RunUntil(ada, () => isAmongFriends ? code != "" : PhotonManager.IsUserActive, "a room, or its code");
    }

    [Fact]
    public void A_player_can_stop_waiting_for_services_that_are_gone()
    {
        var ada = AddPlayer("Ada");
        ada.Do(() => OnlineServices.Use(UnreachableUrl));
        ada.Do(() => Open(eScreen.Home));
        ada.Do(() => D_Panel_SimpleOk.Open("Label_Caution", "Label_Caution"));   // a popup that belongs to the matches' home
        ada.Do(() => ada.Session.ConnectToServer(""));
        // The text shows the number of the try. Waiting for the third makes sure that she has been
        // refused before she stops.
        RunUntil(ada, () => ada.Session.InfoText?.Contains('3') == true, "the third try");
        ada.Do(() => Q_StateManager.self!.CurrentActivePopup!.GetBelow<Button>(inactiveToo: true)!.Click());
        Assert.Null(ada.Ask(() => ada.Session.InfoText));
        // Neither the message about the connection nor the popup opened before it may remain after
        // the click.
        Assert.False(ada.Ask(() => Q_StateManager.self!.IsPopupActive));
    }

    [Fact]
    public void Bots_are_about_as_good_as_the_player()
    {
        // The bots are drawn straight from the session, without a search. Their numbers start at 2
        // because 1 is the player's.
        var bots = AddPlayer("Ada").Session.GetBots(serverTimestamp: 7, count: 4, seed: 1_000_000, []);
        // The number, victories and trophies of each, drawn from the seed 1,000,000.
        Assert.Equal("2:2:106 3:1:137 4:3:119 5:2:100", string.Join(' ', bots.Select(bot => $"{bot.an}:{bot.stats!.s1}:{bot.stats.s2}")));
        // Four different names: no bot may appear twice in the same match.
        Assert.Equal(4, bots.DistinctBy(bot => bot.NickName).Count());
    }
}
