/*
 * Runs several Pilots, each with a Game of its own, against local services and in one Lockstep, so
 * that waiting for one pilot moves the others on too. The static members of PhotonManager answer
 * for one game at a time, hence conditions and questions go through RunUntil, Do or Ask with the
 * pilot who is meant. Most tests begin with EnterTogether, act as one player, and then wait until
 * the others have heard of it, as messages take time to arrive.
 */
namespace Kestrova.Tests;

/// <summary>Players who meet in a room: what each of them sees of the others, of computer players, and of the match.</summary>
public sealed class RoomTests : IDisposable
{
    LocalServices services = null!;
    Lockstep lockstep = null!;
    readonly List<Pilot> pilots = [];

    public RoomTests() => Use(new());

    /// <summary>
    /// Call this before the first AddPilot: it disposes the old services and starts a new Lockstep,
    /// which doesn't know the pilots added earlier.
    /// </summary>
    void Use(LocalServices services)
    {
        this.services?.Dispose();
        this.services = services;
        lockstep = new(services);
    }

    public void Dispose()
    {
        // The pilots go first, while the services that they are connected to still exist.
        pilots.ForEach(pilot => pilot.Dispose());
        services.Dispose();
    }

    /// <summary>
    /// A pilot may connect to other services and still runs in the same Lockstep as the rest.
    /// </summary>
    Pilot AddPilot(string name, LocalServices? otherServices = null)
    {
        var pilot = new Pilot(otherServices ?? services, name);
        pilots.Add(pilot);
        lockstep.Add(pilot.Game);
        return pilot;
    }

    void RunUntil(Pilot pilot, Func<bool> condition, string description) => lockstep.RunUntil(pilot.Game, condition, description);

    void RunAll(float seconds) => lockstep.Run(seconds);

    /// <summary>
    /// Computer players count as members: Ada alone with one bot makes two.
    /// </summary>
    static bool IsIn(int members) => PhotonManager.IsUserConnectedToRoom && PhotonManager.UsersConnectedInRoom == members;

    (Pilot, Pilot) EnterTogether()
    {
        var ada = AddPilot("Ada");
        var ben = AddPilot("Ben");
        ada.EnterMatchmaking();
        RunUntil(ada, () => IsIn(1), "Ada's room");
        ben.EnterMatchmaking();
        RunUntil(ben, () => IsIn(2), "Ben's way to Ada");
        // Ben knows that he is inside before Ada does, so both sides are awaited. Ada came first,
        // so she has number 1 and is the master; Ben has number 2.
        RunUntil(ada, () => IsIn(2) && PhotonManager.Instance!.GetPlayerData(2)?.NickName == "Ben", "Ben at Ada's");
        return (ada, ben);
    }

    static void SwitchTo(Pilot master, eScreen screen) => master.Do(() => PhotonManager.SwitchToScreen(screen, forAll: true));

    /// <summary>Tells the others that the pilot sees the battlefield.</summary>
    static void ReachBattlefield(Pilot pilot) => pilot.Do(() =>
        pilot.Photon.GetPlayerData(PhotonManager.MyActorNumber)!.triggers!.SetData(PhotonPlayerTriggers.Ingame, true, bUpdateNow: true));

    [Theory, InlineData(1000), InlineData(int.MaxValue - 3000)]
    public void Two_players_and_one_of_the_game_start_their_match_together_also_when_the_clock_overflows(int clock)
    {
        // Close to int.MaxValue the server's milliseconds overflow after three seconds, well
        // before the match below is over. Countdown and match time must not jump when that
        // happens.
        Use(new(clock));
        var (ada, ben) = EnterTogether();
        // A player's own arrival is an event too, but whoever was there before isn't announced:
        // Ben hears nothing of Ada's coming.
        Assert.Equal("Ada comes, Ben comes", ada.TakeEvents());
        Assert.Equal("Ben comes", ben.TakeEvents());

        ben.Do(() => ben.Photon.AddBot());   // does nothing, as Ben isn't the master
        ada.Do(() => ada.Photon.AddBot());
        RunUntil(ben, () => PhotonManager.IsUserRoomFull, "the bot at Ben's");
        // Ben holds number 2, which would have been Marta's, so the bot that comes is Otto with
        // number 3. It belongs to the master, which is why Ben may not update it.
        Assert.Equal("Otto", ben.Ask(() => ben.Photon.GetPlayerData(3)!.NickName));
        Assert.False(ben.Ask(() => PhotonManager.CanUpdatePlayer(3)));

        SwitchTo(ada, eScreen.PreFight);
        SwitchTo(ada, eScreen.Ingame);
        foreach (var pilot in pilots)
        {
            RunUntil(pilot, () => PhotonManager.Screen == eScreen.Ingame, "the battlefield");
            // Each person reports the screen and then the battlefield, as the match waits for
            // them. Nobody does so for the bot, whose screen is nevertheless Ingame at the end.
            pilot.Do(() => pilot.Photon.GetPlayerData(PhotonManager.MyActorNumber)!.UpdateScreen(eScreen.Ingame, 0));
            ReachBattlefield(pilot);
        }

        RunUntil(ben, () => ben.Photon.IsMatchStarted, "the start");
        // The match time is negative during the countdown: it starts at -5, and the range leaves
        // half a second to spare.
        Assert.InRange(ben.Ask(() => ben.Photon.MatchTimeElapsed), -5.5f, 0);   // the countdown runs on while the message is under way
        RunUntil(ada, () => ada.Photon.IsMatchStarted, "the start");
        // Waiting for Ada has taken some time as well, so the six seconds are measured as a
        // difference from here.
        var elapsed = ben.Ask(() => ben.Photon.MatchTimeElapsed);
        RunAll(6);
        Assert.InRange(ben.Ask(() => ben.Photon.MatchTimeElapsed) - elapsed, 5.5f, 6.5f);
        Assert.Contains("Ingame, 5 s |<SM>|, end of |<SM>|", ben.TakeEvents());
        Assert.Equal(eScreen.Ingame, ben.Ask(() => ben.Photon.GetPlayerData(3)!.screen));
    }

    [Fact]
    public void A_match_starts_without_a_member_who_never_reaches_the_battlefield()
    {
        var (ada, _) = EnterTogether();
        ada.Do(() => ada.Photon.AddBot());
        RunUntil(ada, () => PhotonManager.IsUserRoomFull, "the bot");
        SwitchTo(ada, eScreen.PreFight);
        SwitchTo(ada, eScreen.Ingame);
        RunUntil(ada, () => PhotonManager.Screen == eScreen.Ingame, "the battlefield");
        ReachBattlefield(ada);
        RunAll(50);   // the others are given a minute
        // After 50 seconds the match still waits for Ben. The next 20 make 70, which is past the
        // minute, and it starts without him.
        Assert.False(ada.Ask(() => ada.Photon.IsMatchStarted));
        RunAll(20);
        RunUntil(ada, () => ada.Photon.IsMatchStarted, "the start");
    }

    [Fact]
    public void A_lost_player_comes_back_to_their_place_and_another_leads_meanwhile()
    {
        var (ada, ben) = EnterTogether();
        ada.Do(() => ada.Photon.GetPlayerData(1)!.UpdateScreen(eScreen.MatchMaking, 0));
        // Once Ada's screen has arrived, the events so far are thrown away, so that the lists
        // below tell just of the loss and the return.
        RunUntil(ada, () => ada.Photon.LastScreen == eScreen.MatchMaking, "Ada's screen");
        ada.TakeEvents();
        ben.TakeEvents();
        ada.SuspendAndDisconnect();
        RunUntil(ben, () => PhotonManager.IsMaster, "Ben to lead");
        ada.Do(ada.Photon.ReconnectAndRejoin);
        // Ada gets her place back but not the lead, which stays with Ben.
        RunUntil(ada, () => IsIn(2) && !PhotonManager.IsMaster, "Ada's return");
        RunUntil(ben, () => PhotonManager.IsPlayerActive(1), "Ada");
        // The same break looks different from each side: to Ben, Ada is lost and may return, while
        // her own game reports that she has left the room.
        Assert.Equal("Ada is lost, Ada returns", ben.TakeEvents());
        Assert.Equal("Ada has left, Ada returns", ada.TakeEvents());
    }

    [Fact]
    public void A_player_who_minimises_the_window_stays_with_the_others()
    {
        var (ada, ben) = EnterTogether();
        // In a room the game has to run on while minimised, or the others would lose the player.
        // After Quit it may pause again.
        Assert.False(ada.PausesWhenMinimised);
        Assert.True(ada.Ask(() => PhotonManager.IsUserActive));
        ada.Do(PhotonManager.Quit);
        RunUntil(ben, () => PhotonManager.UsersConnectedInRoom == 1, "Ada to leave");
        Assert.True(ada.PausesWhenMinimised);
    }

    [Fact]
    public void A_person_takes_the_place_of_a_bot()
    {
        var ada = AddPilot("Ada");
        ada.EnterMatchmaking();
        RunUntil(ada, () => IsIn(1), "Ada's room");
        ada.Do(() => ada.Photon.AddBot());
        RunUntil(ada, () => IsIn(2), "the bot");
        // Nobody holds number 2 yet, so Marta gets it, other than in the test where Ben came
        // before the bot.
        Assert.Equal("Ada comes, Marta comes", ada.TakeEvents());
        var ben = AddPilot("Ben");
        ben.EnterMatchmaking();
        RunUntil(ben, () => IsIn(2), "Ben's way to Ada");
        // Ben takes over number 2 itself, so the room still has two members. Ada hears of his
        // coming first and of the bot's going second.
        RunUntil(ada, () => ada.Photon.GetPlayerData(2)!.NickName == "Ben", "Ben in Marta's place");
        Assert.Equal("Ben comes, bot 2 makes room", ada.TakeEvents());
        Assert.False(ada.Ask(() => ada.Photon.IsSinglePlayer));
    }

    [Fact]
    public void Friends_meet_by_name_and_nobody_comes_once_the_match_has_begun()
    {
        var ada = AddPilot("Ada");
        var ben = AddPilot("Ben");
        // This pilot has the same name as the first, like one player on two machines.
        var laptop = AddPilot("Ada");
        var code = services.CreateRoomCode();
        ada.EnterMatchmaking(code);
        RunUntil(ada, () => IsIn(1), "Ada's room");
        laptop.EnterMatchmaking(code);   // refused, as Ada would play against herself for the pot
        // Both conditions are needed: a pilot who is still on the way isn't in a room either, and
        // being back at the master shows that the attempt is over.
        RunUntil(laptop, () => laptop.Photon.State == PhotonManager.eState.CONNECTED_TO_MASTER && !PhotonManager.IsUserConnectedToRoom, "the refusal");
        Assert.Equal($"refused {PhotonManager.AlreadyInsideCode} JOINING_OR_CREATING_ROOM", laptop.TakeEvents());
        SwitchTo(ada, eScreen.PreFight);
        // The switch to PreFight closes the room. Ada is alone in it, so a computer player joins
        // without a call to AddBot.
        RunUntil(ada, () => ada.Photon.Room is { IsOpen: false }, "the closed door");
        RunUntil(ada, () => IsIn(2), "somebody to fly against");
        ben.EnterMatchmaking(code);
        RunUntil(ben, () => ben.Photon.State == PhotonManager.eState.CONNECTED_TO_MASTER && !PhotonManager.IsUserConnectedToRoom, "the refusal");
        Assert.Equal($"refused {PhotonManager.RoomClosedCode} JOINING_OR_CREATING_ROOM", ben.TakeEvents());
        ben.EnterMatchmaking(code == "615000000" ? "615000001" : "615000000");   // a code that nobody has been given
        RunUntil(ben, () => ben.Photon.State == PhotonManager.eState.CONNECTED_TO_MASTER && !PhotonManager.IsUserConnectedToRoom, "the refusal");
        Assert.Equal($"refused {PhotonManager.NoMatchingRoomCode} JOINING_OR_CREATING_ROOM", ben.TakeEvents());
    }

    [Fact]
    public void A_stranger_who_gives_a_players_id_keeps_them_out_of_no_room()
    {
        var stranger = AddPilot("Ada");
        var ada = AddPilot("Ada");
        stranger.EnterMatchmaking();
        RunUntil(stranger, () => IsIn(1), "the stranger's room");
        var login = GameService.LogInAsGuest();
        RunUntil(ada, () => login.HasEnded, "the login");
        // The login tells the two apart. Without one, a second Ada is refused, as the laptop is in
        // the test above; with it she enters the stranger's room, which then has two members.
        Login.Current = Login.FromReply(login);
        ada.EnterMatchmaking();
        RunUntil(ada, () => PhotonManager.IsUserConnectedToRoom, "a room");
        Assert.Equal(2, PhotonManager.UsersConnectedInRoom);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Players_of_different_programs_meet_and_play_on_in_their_own_when_the_others_program_dies(bool isByCode)
    {
        Use(new(isInCluster: true));
        // The second program joins the cluster of the first, so that a room in one can be reached
        // from the other.
        using var other = new LocalServices(services);
        var room = isByCode ? services.CreateRoomCode() : "";
        var ada = AddPilot("Ada");
        var ben = AddPilot("Ben", other);
        ada.EnterMatchmaking(room);
        RunUntil(ada, () => IsIn(1), "Ada's room");
        ben.EnterMatchmaking(isByCode ? "5" + room[1..] : "");   // a wrong first digit, which only names the region
        RunUntil(ben, () => IsIn(2), "Ben's way to Ada");
        var time = ada.Ask(() => PhotonManager.ServerTime);
        Assert.InRange(ben.Ask(() => PhotonManager.ServerTime) - time, -100, 100);   // the clock of Ben's own program is five seconds ahead
        ben.Do(() => ben.Photon.GetPlayerData(2)!.UpdateScreen(eScreen.MatchMaking, 0));
        RunUntil(ben, () => ben.Photon.LastScreen == eScreen.MatchMaking, "Ben's screen");
        ben.SuspendAndDisconnect();
        // Ben has to find his way back to a room that lives in the other program, not in the one
        // he connects to.
        ben.Do(ben.Photon.ReconnectAndRejoin);
        RunUntil(ben, () => IsIn(2), "Ben's return");
        Assert.Equal("Ben comes, Ben has left, Ben returns", ben.TakeEvents());

        // The room dies with Ada's program. Ben falls back to his own, where he is connected but
        // in no room, and the same code then opens a new room with him alone in it.
        services.Stop();
        RunUntil(ben, () => !PhotonManager.IsUserConnectedToRoom && PhotonManager.IsUserConnected, "Ben's own program");
        ben.EnterMatchmaking(room);
        RunUntil(ben, () => IsIn(1), "a room there");
    }

    [Fact]
    public void Without_services_the_player_is_told()
    {
        var ada = AddPilot("Ada");
        // An empty address takes the services out of use.
        ada.Do(() => OnlineServices.Use(""));
        ada.EnterMatchmaking();
        // The failure is reported as a departure without a name, hence the blank at the start. The
        // manager stays INITIALIZED and doesn't wait for a connection.
        Assert.Equal(" has left", ada.TakeEvents());
        Assert.Equal(PhotonManager.eState.INITIALIZED, ada.Photon.State);
    }
}
