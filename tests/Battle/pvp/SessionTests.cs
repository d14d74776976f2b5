/*
 * Plays whole sessions with real rooms: filling up with bots, starting, losing the connection,
 * being idle, meeting by code and giving up. Each test brings its players in with Come and acts
 * through Do and Ask, which run a frame of that player's game first. What one player does reaches
 * the others only after a while, so a wait stands between an action and what others should see of
 * it.
 */
using static Kestrova.Tests.Contender;

namespace Kestrova.Tests;

/// How a match comes about, and who is still in it at its end.
public sealed class SessionTests : Meeting
{
    static void Lead(eScreen screen) => PhotonManager.SwitchToScreen(new(screen, eScreen.None, 0, 0, 0, true, false));

    [Fact]
    public void A_match_fills_up_starts_for_all_at_once_and_goes_on_without_those_who_are_gone()
    {
        var ada = Come("Ada");
        Search(ada);
        // A player starts with 10 tickets, and the search costs one.
        Assert.Equal(9, ada.Ask(() => Tickets));
        Until(ada, () => PhotonManager.UsersConnectedInRoom == 2, "the first whom the game plays");
        var ben = Come("Ben");
        Search(ben);   // in his place
        // Ada, Ben and three bots make five.
        UntilAll(() => PhotonManager.UsersConnectedInRoom == 5, "three whom the game plays");
        ada.Do(() => Lead(eScreen.PreFight));
        UntilAll(() => Shown == eScreen.PreFight, "the table");
        all.ForEach(each => each.Do(() => Assert.True(Players.MyPlayerDetails!.AddWager())));
        UntilAll(() => Players.Players.Where(player => player.Details.IsBot)
            .All(bot => bot.Triggers.IsTriggerSet(PVP_PlayerTriggers.eTriggers.ReadyToPlay)), "the bots to be ready");

        Assert.Equal(5, ben.Ask(() => Players.Players.Count(player => player.Details.picture != null)));

        ada.Do(() => Lead(eScreen.Ingame));
        UntilAll(() => PhotonManager.Screen == eScreen.Ingame, "the start");
        // Each game has to open the fight and report its arrival by itself; the countdown is
        // awaited only after that.
        foreach (var each in all)
            each.Do(() =>
            {
                Open(eScreen.Ingame);
                MessageManagerScript.ReachedIngame();
            });
        UntilAll(() => PhotonConnectionHandler.Instance!.IsMatchRuning, "the countdown");

        // Ada has led so far, so her loss must hand the lead to Ben, and her return must bring her
        // back into the fight instead of the first screen.
        ada.Lose();
        Until(ben, () => PhotonManager.IsMaster, "Ben to lead");
        Until(ada, () => PhotonManager.IsUserActive, "Ada's return");
        Assert.Equal(eScreen.Ingame, ada.Ask(() => Shown));

        Until(ben, () => Players.Players.Where(player => player.Details.IsBot).All(bot => Players.IsTargetAchieved(bot.an)), "the bots' last challenge");
        // Gives the last scores time to reach both games before their standings are compared.
        Let(6);
        // Rounding to two decimals keeps tiny differences between the games out of the comparison.
        string Standings() => string.Join(' ', Players.Standings.Select(score => $"{score.an}:{score.cc}:{score.tt:F2}"));
        Assert.Equal(ben.Ask(Standings), ada.Ask(Standings));

        // Without mouse moves Ada counts as idle, which must end the match for her but not for
        // Ben.
        ada.IsAwake = false;
        Until(ada, () => Players.currentScreen == eScreen.MatchEnd, "the end for who doesn't play");
        Assert.True(ben.Ask(() => PhotonManager.IsUserActive));
        // Still 9: her return cost no second ticket, and none was given back.
        Assert.Equal(9, ada.Ask(() => Tickets));
    }

    [Fact]
    public void Friends_meet_by_a_code_and_who_leaves_before_the_fight_gets_back_what_the_rules_say()
    {
        var (ada, ben) = (Come("Ada"), Come("Ben"));
        var code = "";
        ada.Do(() =>
        {
            Open(eScreen.PlayWithFriends);
            // Added before the code is asked for, so that the answer can't be missed.
            PhotonConnectionHandler.OnRoomCodeAvailable.Add(it => code = it);
            ada.Session.GetUniqueRoomCode();
        });
        Until(ada, () => code != "", "the code");
        Assert.Matches("^615[0-9]{6}$", code);
        foreach (var each in all)
        {
            each.Do(() => Assert.True(each.Session.SetRoomCode(code)));
            each.Do(() => Open(eScreen.MatchMaking));
            each.Do(() => Assert.True(each.Session.JoinUniqueRoom()));
            Until(each, () => PhotonManager.IsUserActive, "the friends' room");
        }
        UntilAll(() => PhotonManager.CurrentRoomName == code && PhotonManager.UsersConnectedInRoom == 2, "each other");

        ben.Do(ben.Session.LeaveRoom);
        // He had 10, so the ticket for the friends' room is gone. Leaving an ordinary search gives
        // it back: 9, then 8, then 9 again.
        Assert.Equal((eScreen.Home, 9), ben.Ask(() => (Shown, Tickets)));
        Search(ben);
        Assert.Equal(8, ben.Ask(() => Tickets));
        ben.Do(ben.Session.LeaveRoom);
        Assert.Equal((eScreen.Home, 9), ben.Ask(() => (Shown, Tickets)));
    }

    [Fact]
    public void Nobody_waits_for_a_service_that_is_gone()
    {
        var ada = Come("Ada");
        // The player's machine still reports a network, so what fails here is the service alone.
        ada.Do(() => OnlineServices.Use("http://127.0.0.1:9/"));
        ada.Do(() => Open(eScreen.Home));
        ada.Do(() => ada.Session.ConnectToServer(""));
        Until(ada, () => ada.Session.InfoText?.Contains('3') == true, "the third try");
        // The popup's button must end the tries, taking both the text and the popup away.
        ada.Do(() => Q_StateManager.self!.CurrentActivePopup!.GetBelow<Button>(inactiveToo: true)!.Click());
        Assert.Null(ada.Ask(() => ada.Session.InfoText));
        Assert.False(ada.Ask(() => Q_StateManager.self!.IsPopupActive));
    }

    [Fact]
    public void Those_whom_the_game_plays_are_about_as_good_as_the_player()
    {
        var bots = Come("Ada").Session.GetBots(7, 4, 1_000_000, []);
        // The exact text passes only if the same arguments yield the same bots on every run.
        Assert.Equal("2:2:106 3:1:137 4:3:119 5:2:100", string.Join(' ', bots.Select(bot => $"{bot.an}:{bot.stats!.s1}:{bot.stats.s2}")));
        Assert.Equal(4, bots.DistinctBy(bot => bot.NickName).Count());
    }
}
