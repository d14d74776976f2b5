/*
 * Plays a wagered match from the search to the payout with two scripted players, whose games a
 * Lockstep advances together over shared local services. The test acts through a player's Do,
 * reads through Ask, and waits with RunUntil wherever one game must first see what the other did.
 * Ada makes the screen switches for both. A smaller second test needs no players: it loads match
 * data and checks the plan a bot gets from a fixed seed.
 */
namespace Kestrova.Tests;

/// <summary>A match between two players, from the room to the prizes.</summary>
public sealed class WholeMatchTests
{
    [Fact]
    public void Two_players_run_the_same_challenges_and_share_the_pot()
    {
        using var services = new LocalServices();
        using var ada = new ScriptedPlayer(services, "Ada");
        using var ben = new ScriptedPlayer(services, "Ben");
        ScriptedPlayer[] both = [ada, ben];
        var games = new Lockstep(services);
        games.Add(ada.Game);
        games.Add(ben.Game);
        // Ada is ready before Ben starts to search, so he joins her game as player 2, the number
        // looked up below.
        ada.Search();
        RunUntil(ada, () => ada.Match.IsSetupReady, "Ada's challenges");
        ben.Search();
        RunUntil(ben, () => ben.Match.IsSetupReady, "Ben's challenges");
        RunUntil(ada, () => ada.MultiplayerData.Players.Count == 2, "Ben in Ada's game");
        Assert.Equal(3, ada.Challenges.Length);
        Assert.Equal(ben.Ask(() => ben.Challenges), ada.Ask(() => ada.Challenges));
        RunUntil(ada, () => ada.MultiplayerData.Find(2)!.Details.name == "Ben", "Ben's name");

        foreach (var racer in both)
            Assert.True(racer.Ask(() => racer.MultiplayerData.MyPlayerDetails!.AddWager()));

        foreach (var racer in both)
            RunUntil(racer, () => racer.Match.WageringManager.TotalWager == 1000, "both stakes");

        SwitchAllTo(eScreen.PreFight);
        SwitchAllTo(eScreen.Ingame);
        ada.Do(() => PhotonManager.Instance!.StartCountDownTimer(5, PhotonManager.StartMatchTag));

        // Read once both stakes are in the pot, so the differences checked at the end hold the
        // payout alone: 600 and 400, together the 1000 of TotalWager.
        var cash = both.Select(racer => racer.Ask(() => racer.Cash)).ToList();
        foreach (var racer in both)
        {
            racer.Do(() => PersistentDataManager.gameMode = GameMode.PVPMode);
            racer.Do(() => MissionChallengeManager.Self.ActivateChallenge(racer.Match.missionChallengeList[0].ChallengeAnalyst!, bActivate: true));
        }

        for (var challenge = 1; challenge <= 3; challenge++)
            foreach (var racer in both)
            {
                // Ben loses just the second challenge, which leaves Ada with 3 completed and him
                // with 2, as the standings expect.
                racer.Do(() => racer.End(isWon: racer == ada || challenge != 2));
                // The index starts at 0 and stays on the last of the three challenges: after the
                // ends of 1, 2 and 3 it is 1, 2 and 2.
                RunUntil(racer, () => racer.MultiplayerData.MyPlayerGameState!.ChallengesFinished == challenge && racer.Match.CurrentIndex == Math.Min(challenge, 2),
                    $"the end of challenge {challenge}");
            }

        foreach (var racer in both)
            RunUntil(racer, () => racer.MultiplayerData.Standings.Select(score => score.cc).SequenceEqual([3, 2]), "the same standings");   // completed challenges

        foreach (var racer in both)
        {
            racer.Do(() =>
            {
                racer.MultiplayerData.MyPlayerTriggers!.SetTrigger(PVP_PlayerTriggers.eTriggers.PreviewResult, bUpdateNow: true);
                PhotonManager.Instance!.GetPlayerData(PhotonManager.MyActorNumber)!.UpdateScreen(eScreen.ResultPreview, 0);
            });
        }

        // Ada makes the next switch, so it is her view of both players that has to be complete.
        RunUntil(ada, () => PhotonManager.Instance!.PlayersData.Values.All(player => player.screen == eScreen.ResultPreview), "both results");
        SwitchAllTo(eScreen.MatchEnd);
        foreach (var racer in both)
            RunUntil(racer, () => racer.MultiplayerData.MyPlayerTriggers!.IsTriggerSet(PVP_PlayerTriggers.eTriggers.Rewarded), "the pay");

        Assert.Equal([600, 400], both.Zip(cash, (racer, before) => racer.Ask(() => racer.Cash) - before));
        Assert.Equal([130UL, 85UL], both.Select(racer => racer.Ask(PersistentDataManager.TrophiesOwned)));
        Assert.Equal([1UL, 0UL], both.Select(racer => racer.Ask(() => PersistentDataManager.StatsPVP.wins)));

        // One player asks for the switch, then both games must show the screen before the test
        // goes on.
        void SwitchAllTo(eScreen screen)
        {
            ada.Ask(() => PhotonManager.SwitchToScreen(screen, forAll: true));
            foreach (var racer in both)
                RunUntil(racer, () => PhotonManager.Screen == screen, $"{screen}");
        }

        void RunUntil(ScriptedPlayer racer, Func<bool> condition, string description) => games.RunUntil(racer.Game, condition, description);
    }

    [Fact]
    public void A_seed_gives_a_bot_the_same_plan_for_all_players()
    {
        using var customGame = new CustomDataGame(ScriptedPlayer.CreateMatchFiles("EASY", "EASY", "EASY", "MID", "HARD"));
        PersistentDataManager.LoadPlayerData("", "");
        PVP_ChallengesManager.Self.SetPvpChallengsData("PVP_Templet1", 7);
        var plan = PhotonBotsHandler.GetRandomBehaviour(42)!;
        // Each of the five challenges is given 30. The expected times rise by 30, 30, 26, 28 and
        // 26, so none takes longer than that.
        plan.Validate([30, 30, 30, 30, 30]);
        Assert.Equal([30, 60, 86, 114, 140], plan.Times);
        Assert.Equal(2, plan.Statuses.Count(status => status == PVP_CHALLENGE_STATUS.Failed));
    }
}
