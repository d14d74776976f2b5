/*
 * Plays several games against local services in one process and checks what each of them sees of a
 * shared room. Each test makes its pilots through Pilot, which also enters them in the lockstep,
 * so that waiting for one game lets the others run on. PhotonManager answers through static
 * members for the game whose turn it is, so questions go through Until, Ask or Do of the pilot
 * concerned. Tests that need other services call Use before they make a pilot.
 */
namespace Kestrova.Tests;

/// <summary>Players who meet in a room: what each of them sees of the others, of computer players, and of the match.</summary>
public sealed class RoomTests : IDisposable
{
    LocalServices services = null!;
    Lockstep games = null!;
    readonly List<Pilot> pilots = [];

    public RoomTests() => Use(new());

    /// <summary>
    /// Replaces the services and the lockstep that runs on them. Call it before the first pilot is
    /// made, because a pilot keeps the address of the services it was given. The constructor comes
    /// here with no services yet, hence the null check.
    /// </summary>
    void Use(LocalServices services)
    {
        this.services?.Dispose();
        this.services = services;
        games = new(services);
    }

    public void Dispose()
    {
        // The games go first, while the services they are connected to still run.
        pilots.ForEach(pilot => pilot.Dispose());
        services.Dispose();
    }

    /// <summary>
    /// Joins a game to the lockstep and to the list that Dispose clears up. With otherServices the
    /// game connects to a second program but still takes its turns here.
    /// </summary>
    Pilot Pilot(string name, LocalServices? otherServices = null)
    {
        var pilot = new Pilot(otherServices ?? services, name);
        pilots.Add(pilot);
        games.Add(pilot.Game);
        return pilot;
    }

    /// <summary>
    /// The condition is asked in the given pilot's game; the description names what was awaited.
    /// </summary>
    void Until(Pilot pilot, Func<bool> condition, string description) => games.RunUntil(pilot.Game, condition, description);

    void Let(float seconds) => games.Run(seconds);

    /// <summary>
    /// Computer players count as members: Ada alone with one bot makes two.
    /// </summary>
    static bool IsIn(int members) => PhotonManager.IsUserConnectedToRoom && PhotonManager.UsersConnectedInRoom == members;

    (Pilot, Pilot) Pair()
    {
        // Ada has to be in her room before Ben searches, so that he finds it. This also fixes the
        // numbers the tests rely on: Ada is 1 and Ben is 2.
        var ada = Pilot("Ada");
        var ben = Pilot("Ben");
        ada.Search();
        Until(ada, () => IsIn(1), "Ada's room");
        ben.Search();
        Until(ben, () => IsIn(2), "Ben's way to Ada");
        // Ben being in the room does not mean that Ada's game knows him yet, so this waits for his
        // name there too.
        Until(ada, () => IsIn(2) && PhotonManager.Instance!.GetPlayerData(2)?.NickName == "Ben", "Ben at Ada's");
        return (ada, ben);
    }

    /// <summary>
    /// The second start leaves 3000 milliseconds before int.MaxValue. The countdown and the six
    /// seconds after it take longer, so the clock passes into negative numbers during the test.
    /// </summary>
    [Theory, InlineData(1000), InlineData(int.MaxValue - 3000)]
    public void Two_players_and_one_of_the_game_start_their_match_together_also_when_the_clock_begins_again(int clock)
    {
        Use(new(clock));
        var (ada, ben) = Pair();
        Assert.Equal("Ada comes, Ben comes", ada.NewEvents);
        Assert.Equal("Ben comes", ben.NewEvents);

        // Both games ask for a bot, yet only one may come. Ben holds number 2, so it is Otto,
        // number 3, who fills the room for three.
        ben.Do(() => ben.Layer.AddBot());
        ada.Do(() => ada.Layer.AddBot());
        Until(ben, () => PhotonManager.IsUserRoomFull, "the bot at Ben's");
        Assert.Equal("Otto", ben.Ask(() => ben.Layer.GetPlayerData(3)!.NickName));
        // Ada leads the room, so Ben's game may not change the bot's data.
        Assert.False(ben.Ask(() => PhotonManager.CanUpdatePlayer(3)));

        foreach (var screen in new[] { eScreen.PreFight, eScreen.Ingame })
            ada.Do(() => PhotonManager.SwitchToScreen(new(screen, eScreen.None, 0, 0, 0, true, false)));

        // Every person reports their own screen and sets their own trigger; the match waits for
        // both of them.
        foreach (var pilot in pilots)
        {
            Until(pilot, () => PhotonManager.Screen == eScreen.Ingame, "the battlefield");
            pilot.Do(() => pilot.Layer.GetPlayerData(PhotonManager.MyActorNumber)!.UpdateScreen(eScreen.Ingame, 0));
            pilot.Do(() => pilot.Layer.GetPlayerData(PhotonManager.MyActorNumber)!.triggers!.SetData("<ri>", true, true));
        }

        Until(ben, () => ben.Layer.IsMatchStarted, "the start");
        Until(ada, () => ada.Layer.IsMatchStarted, "the start");
        // Elapsed time is negative during the countdown: about -5 at the start, and 6 seconds
        // later about 1.
        Assert.InRange(ben.Ask(() => ben.Layer.MatchTimeElapsed), -5.5f, -4.5f);
        Let(6);
        Assert.InRange(ben.Ask(() => ben.Layer.MatchTimeElapsed), 0.5f, 1.5f);
        Assert.Contains("Ingame, 5 s |<SM>|, end of |<SM>|", ben.NewEvents);
        // No pilot has set the bot's screen; it has to follow the match by itself.
        Assert.Equal(eScreen.Ingame, ben.Ask(() => ben.Layer.GetPlayerData(3)!.screen));
    }

    [Fact]
    public void A_match_starts_without_a_member_who_never_reaches_the_battlefield()
    {
        var (ada, _) = Pair();
        ada.Do(() => ada.Layer.AddBot());
        Until(ada, () => PhotonManager.IsUserRoomFull, "the bot");
        foreach (var screen in new[] { eScreen.PreFight, eScreen.Ingame })
            ada.Do(() => PhotonManager.SwitchToScreen(new(screen, eScreen.None, 0, 0, 0, true, false)));

        Until(ada, () => PhotonManager.Screen == eScreen.Ingame, "the battlefield");
        // Only Ada reports that she is there. Ben is in the room but never does, so the match has
        // to wait for him.
        ada.Do(() => ada.Layer.GetPlayerData(1)!.triggers!.SetData("<ri>", true, true));
        // After 50 seconds the match still waits. Some 20 seconds more must be enough, with Until
        // taking up what is left.
        Let(50);
        Assert.False(ada.Ask(() => ada.Layer.IsMatchStarted));
        Let(20);
        Until(ada, () => ada.Layer.IsMatchStarted, "the start");
    }

    [Fact]
    public void A_lost_player_comes_back_to_their_place_and_another_leads_meanwhile()
    {
        var (ada, ben) = Pair();
        ada.Do(() => ada.Layer.GetPlayerData(1)!.UpdateScreen(eScreen.MatchMaking, 0));
        Until(ada, () => ada.Layer.LastScreen == eScreen.MatchMaking, "Ada's screen");
        // Reading the events empties the list, so the checks below see only the loss and the
        // return.
        _ = (ada.NewEvents, ben.NewEvents);
        ada.Minimise();
        Until(ben, () => PhotonManager.IsMaster, "Ben to lead");
        ada.Do(ada.Layer.ReconnectAndRejoin);
        // Ada gets her number 1 back but not the lead, which stays with Ben.
        Until(ada, () => IsIn(2) && !PhotonManager.IsMaster, "Ada's return");
        Until(ben, () => PhotonManager.IsPlayerActive(1), "Ada");
        Assert.Equal("Ada is lost, Ada returns", ben.NewEvents);
        // The two games tell it differently: to Ben she is lost and may return, while her own game
        // reports that she has left.
        Assert.Equal("Ada has left, Ada returns", ada.NewEvents);
    }

    [Fact]
    public void A_player_who_minimises_the_window_stays_with_the_others()
    {
        var (ada, ben) = Pair();
        // In a room the game must run on while minimised, or the others would lose the player.
        // Only after Quit may it rest.
        Assert.False(ada.Rests);
        Assert.True(ada.Ask(() => PhotonManager.IsUserActive));
        ada.Do(PhotonManager.Quit);
        Until(ben, () => PhotonManager.UsersConnectedInRoom == 1, "Ada to leave");
        Assert.True(ada.Rests);
    }

    [Fact]
    public void A_person_takes_the_place_of_one_whom_the_game_plays()
    {
        var ada = Pilot("Ada");
        ada.Search();
        Until(ada, () => IsIn(1), "Ada's room");
        ada.Do(() => ada.Layer.AddBot());
        Until(ada, () => IsIn(2), "the bot");
        Assert.Equal("Ada comes, Marta comes", ada.NewEvents);
        var ben = Pilot("Ben");
        ben.Search();
        Until(ben, () => IsIn(2), "Ben's way to Ada");
        // The count stays at two when Ben replaces Marta, so only the name under number 2 shows
        // that the change is done.
        Until(ada, () => ada.Layer.GetPlayerData(2)!.NickName == "Ben", "Ben in Marta's place");
        Assert.Equal("Ben comes, bot 2 makes room", ada.NewEvents);
        Assert.False(ada.Ask(() => ada.Layer.IsSinglePlayer));
    }

    [Fact]
    public void Friends_meet_by_name_and_nobody_comes_once_the_match_has_begun()
    {
        var ada = Pilot("Ada");
        var ben = Pilot("Ben");
        var laptop = Pilot("Ada");
        var code = services.RoomCode();
        ada.Search(code);
        Until(ada, () => IsIn(1), "Ada's room");
        laptop.Search(code);   // refused, as Ada would play against herself for the pot
        Until(laptop, () => laptop.Layer.State == PhotonManager.eState.CONNECTED_TO_MASTER && !PhotonManager.IsUserConnectedToRoom, "the refusal");
        // Each refusal has its own code: 32746 for a player who is already inside, 32764 for a
        // closed room and 32760 for a code without a room.
        Assert.Equal("refused 32746 JOINING_OR_CREATING_ROOM", laptop.NewEvents);
        ada.Do(() => PhotonManager.SwitchToScreen(new(eScreen.PreFight, eScreen.None, 0, 0, 0, true, false)));
        Until(ada, () => ada.Layer.Room is { IsOpen: false }, "the closed door");
        // Nobody calls AddBot here; a second member must come by itself once the door is closed.
        Until(ada, () => IsIn(2), "somebody to fly against");
        ben.Search(code);
        Until(ben, () => ben.Layer.State == PhotonManager.eState.CONNECTED_TO_MASTER && !PhotonManager.IsUserConnectedToRoom, "the refusal");
        Assert.Equal("refused 32764 JOINING_OR_CREATING_ROOM", ben.NewEvents);
        // Moves every digit after the third up by one, with 9 becoming 0, so 129 turns into 230.
        // The result cannot be Ada's code.
        ben.Search("615" + new string([.. code[3..].Select(digit => digit == '9' ? '0' : (char)(digit + 1))]));
        Until(ben, () => ben.Layer.State == PhotonManager.eState.CONNECTED_TO_MASTER && !PhotonManager.IsUserConnectedToRoom, "the refusal");
        Assert.Equal("refused 32760 JOINING_OR_CREATING_ROOM", ben.NewEvents);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Players_of_different_programs_meet_and_play_on_in_their_own_when_the_others_program_dies(bool isByCode)
    {
        Use(new(isOneOfMany: true));
        using var other = new LocalServices(services);
        var room = isByCode ? services.RoomCode() : "";
        var ada = Pilot("Ada");
        var ben = Pilot("Ben", other);
        ada.Search(room);
        Until(ada, () => IsIn(1), "Ada's room");
        ben.Search(isByCode ? "5" + room[1..] : "");   // a wrong first digit, which only names the region
        Until(ben, () => IsIn(2), "Ben's way to Ada");
        var time = ada.Ask(() => PhotonManager.ServerTime);
        Assert.InRange(ben.Ask(() => PhotonManager.ServerTime) - time, -100, 100);   // the clock of Ben's own program is five seconds ahead
        ben.Do(() => ben.Layer.GetPlayerData(2)!.UpdateScreen(eScreen.MatchMaking, 0));
        Until(ben, () => ben.Layer.LastScreen == eScreen.MatchMaking, "Ben's screen");
        ben.Minimise();
        ben.Do(ben.Layer.ReconnectAndRejoin);
        Until(ben, () => IsIn(2), "Ben's return");
        Assert.Equal("Ben comes, Ben has left, Ben returns", ben.NewEvents);

        // From here on only Ben's own program runs. His game must connect to it and open a room
        // there, where he is alone even if he searches with the same code.
        services.Stop();
        Until(ben, () => !PhotonManager.IsUserConnectedToRoom && PhotonManager.IsUserConnected, "Ben's own program");
        ben.Search(room);
        Until(ben, () => IsIn(1), "a room there");
    }

    [Fact]
    public void Without_services_the_player_is_told()
    {
        var ada = Pilot("Ada");
        ada.Do(() => OnlineServices.Use(""));
        ada.Search();
        // The event carries no name, so the text starts with the blank that would follow it.
        Assert.Equal(" has left", ada.NewEvents);
        Assert.Equal(PhotonManager.eState.INITIALIZED, ada.Layer.State);
    }
}
