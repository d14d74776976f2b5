/*
 * Plays through the developers' console in a headless game that talks to local services. One test
 * clicks its buttons as two made-up players in turn and reads the results from the game's log; the
 * other lets two players meet in a chat room and follows the events of Q_Event. Both let the game
 * run for a while before they open the console.
 */
using System.Diagnostics;

namespace Kestrova.Tests;

public sealed class DeveloperTests : IDisposable
{
    readonly LocalServices services = new();

    public void Dispose() => services.Dispose();

    [Fact]
    public void Developers_try_out_friends_scores_and_gifts_as_players_whom_they_make_up()
    {
        using var machine = new HeadlessGame(services);
        machine.Run(5);
        var game = Game.Current;
        var lines = new List<string>();
        new Template("DeveloperTests/Console", ScoreTest.Show).New();   // the developers' console
        var id = "";
        // id changes with each login, so the test copies it to ada and bora while the right player
        // is logged in.
        Q_Event.Add((eventId, values) =>
        {
            if (eventId == Q_EventId.NET_CONNECTED)
                id = (string)values[0]!;
        });
        game.Log.Written += (_, line) => lines.Add(line);
        // Half a second passes before each click and after the last, so that the answer to one
        // click can arrive and the next button can appear.
        void Click(params string[] buttons)
        {
            foreach (var button in buttons)
            {
                game.Run(0.5f);
                game.Click(button);
            }

            game.Run(0.5f);
        }

        Click("Login with faked FacebookID Ada", "Save Score", "Logout", "Login with faked FacebookID Bora");
        Click("Logout", "Login with faked FacebookID Ada");
        var ada = id;
        Click("Logout", "Login with faked FacebookID Bora", $"Add {ada}", "Load Friends Scores", $"Issue Gift to {ada}", "Load Player", "Load Player");
        // Logins goes from 1 to 2 with the two clicks on Load Player; Bora has logged in twice
        // before, so it is loading that counts.
        Assert.Equal([$"Loaded from friend scores ==> {ada},1000", "Loaded from [PlayerObjects] => {\"Logins\":1}", "Loaded from [PlayerObjects] => {\"Logins\":2}"],
            lines.Where(line => line.StartsWith("Loaded")));
        var bora = id;
        lines.Clear();
        Click("Logout", "Login with faked FacebookID Ada", "Get Friends", "View Gifts", "Clear Gifts", "View Gifts");
        // The second look at the gifts adds no line, as they have been cleared.
        Assert.Equal([bora, $"{bora},Gift01,0", "Deletion successful"], lines);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Testers_meet_in_a_room_and_talk()
    {
        using var machine = new HeadlessGame(services);
        machine.Run(5);
        var game = Game.Current;
        var events = new List<string>();
        new Template("DeveloperTests/Console", ScoreTest.Show).New();
        // Chat messages are noted by their text, other events by their name.
        Q_Event.Add((eventId, values) => events.Add(eventId == Q_EventId.NET_RCV_CHAT ? $"{values[0]}" : $"{eventId}"));
        void Until(Func<bool> condition)
        {
            var clock = Stopwatch.StartNew();
            while (!condition())
            {
                Assert.True(clock.Elapsed < TestTimeout.Max, string.Join(", ", events));
                game.Step();
                Thread.Sleep(5);   // the room answers in real time
            }
        }

        // Bora is driven directly and Ada through the buttons, both within the same game.
        var bora = new TesterNetwork();
        bora.Login("Bora", Scene.Get<ScoreTest>());
        Until(() => bora.Connected);
        bora.JoinRoom();
        Until(() => bora.JoinedRoom);
        game.Click("Login with faked FacebookID Ada");
        Until(() => game.HasControl("Join"));
        game.Click("Join");
        Until(() => game.HasControl("Chat"));
        game.Click("Chat");
        game.Type("Hello");
        game.Click("Send");
        Until(() => events.Exists(entry => entry.EndsWith(":Hello")));
        game.Click("Logout");
        bora.Logout();
        // Both players raise their events in the same place, so two departures are expected.
        Until(() => events.Count(entry => entry == "NET_LEFTROOM") == 2);
        Assert.Empty(game.Errors);
    }
}
