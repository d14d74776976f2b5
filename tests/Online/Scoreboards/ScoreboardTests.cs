/*
 * Lets players of several HeadlessGames send scores to the same local services and reads the
 * boards back as short text. Fly saves a score on one machine, and GetAllScores and Friends ask
 * that machine's database for a board, either as it remembers it or afresh. One test leaves the
 * services out and checks the memory of MissionScoreboards by itself.
 */
namespace Kestrova.Tests;

public sealed class ScoreboardTests : IDisposable
{
    const string Bridge = "Challenge_T1_C1";
    const string Harbour = "Challenge_T1_C2";

    readonly LocalServices services = new();

    public void Dispose() => services.Dispose();

    /// <summary>
    /// The database is looked up at each use, because it has to be that of the machine which is
    /// current then.
    /// </summary>
    static IRudidDB Db => GlobalAccessor.Self.db!;

    HeadlessGame Player(string name)
    {
        var machine = new HeadlessGame(services);
        // The start gets five seconds, as playerData must exist before the name can be written
        // into it.
        machine.Run(5);
        PersistentDataManager.playerData!.userDisplayName = name;
        return machine;
    }

    static void Fly(HeadlessGame machine, string mission, int score)
    {
        // SaveScore is static and works for the current machine, so the player who flies has to be
        // made current first. The second of running afterwards lets the score reach the services.
        machine.MakeCurrent();
        PersistentDataManager.SaveScore(mission, score);
        machine.Run(1);
    }

    static string Show(List<Score> board) => string.Join(", ", board.Select(score => $"{score.displayName} {score.score}"));
    static string GetAllScores(HeadlessGame machine, bool refresh = false) => Show(machine.WaitForAnswer<List<Score>>(callback => Db.LoadAllTimeScores(callback, Bridge, refresh)));
    static string Friends(HeadlessGame machine, bool refresh = false) => Show(machine.WaitForAnswer<List<Score>>(callback => Db.LoadFriendsScores(callback, Bridge, refresh)));

    [Fact]
    public void Players_see_the_best_of_all_and_of_their_friends()
    {
        using var ada = Player("Ada \"Ace\" Lind");
        using var bora = Player("Bora");
        using var cem = Player("Cem");
        using var nobody = Player(PlayerData.DefaultPlayerName);
        // Bora's 200 doesn't replace her earlier 300, and the player who still has the default
        // name is missing from the board in spite of 900 points.
        foreach (var (player, score) in new[] { (ada, 100), (bora, 300), (bora, 200), (cem, 200), (nobody, 900) })
            Fly(player, Bridge, score);

        Assert.Equal("Bora 300, Cem 200, Ada \"Ace\" Lind 100", GetAllScores(ada));
        Assert.Equal("Ada \"Ace\" Lind 100", Friends(ada));

        var friend = bora.PlayerId;
        ada.MakeCurrent();
        PersistentDataManager.UpdateFriendsList([new(friend, "Bora", "")]);
        Fly(ada, Bridge, 400);
        // The remembered board shows neither the new friend nor the new score of 400. Both appear
        // once a refresh is asked for.
        Assert.Equal("Ada \"Ace\" Lind 100", Friends(ada));
        Assert.Equal("Ada \"Ace\" Lind 400, Bora 300", Friends(ada, refresh: true));
    }

    [Fact]
    public void A_board_that_could_not_be_read_is_asked_for_again()
    {
        using var ada = Player("Ada");
        Fly(ada, Bridge, 100);
        // A failed read gives an empty board that isn't remembered, so the next call asks again.
        // Once a board has been read, it is still shown during the second outage.
        services.Restart(meanwhile: () => Assert.Equal("", GetAllScores(ada)));
        Assert.Equal("Ada 100", GetAllScores(ada));
        services.Restart(meanwhile: () => Assert.Equal("Ada 100", GetAllScores(ada)));
    }

    [Fact]
    public void A_board_stays_as_it_was_read_until_it_is_forgotten()
    {
        var scores = new DummyScoreProvider();
        var boards = new MissionScoreboards(scores);
        var shown = new List<string>();
        void LoadBoard() => boards.Get(Bridge, refresh: false, board => shown.Add(string.Join(' ', board.Select(score => score.score))));

        // Clear tells whether there was a board to forget, and here none has been read yet.
        Assert.False(boards.Clear(Bridge));
        foreach (var score in new[] { 300, 100 })
            scores.PushScore(Bridge, new(Bridge, score, "ada", default));

        LoadBoard();
        scores.PushScore(Bridge, new(Bridge, 200, "bora", default));
        LoadBoard();
        Assert.True(boards.Clear(Bridge));
        LoadBoard();
        // The 200 arrived after the first read, so the second still shows two scores, and only the
        // read after Clear shows three.
        Assert.Equal(["100 300", "100 300", "100 200 300"], shown);
    }

    [Fact]
    public void Requests_at_the_same_time_get_their_own_boards()
    {
        using var ada = Player("Ada");
        Fly(ada, Bridge, 100);
        Fly(ada, Harbour, 200);
        var answers = new List<string>();
        // The three requests are under way together, two of them for the same mission. Each
        // callback notes the mission it asked for beside the one it got, so a mix-up would show.
        foreach (var mission in new[] { Bridge, Harbour, Bridge })
            Db.LoadAllTimeScores(board => answers.Add($"{mission}: {Assert.Single(board).missionPK}"), mission, refresh: false);

        ada.RunUntil(() => answers.Count == 3);
        // Sorted, because the answers may come in any order.
        Assert.Equal([$"{Bridge}: {Bridge}", $"{Bridge}: {Bridge}", $"{Harbour}: {Harbour}"], answers.Order());
    }

    [Fact]
    public void What_others_say_of_themselves_spoils_no_board()
    {
        using var ada = Player("Ada");
        Fly(ada, Bridge, 100);
        // A name of the wrong type, broken JSON and a JSON null: the services accept each score,
        // and the board must still be readable.
        foreach (var meta in new[] { """{"userName":[1]}""", "{", "null" })
        {
            using var other = Player("Bora");
            Assert.True(other.RunUntilAnswered(GameService.SendScore(Login.Current!, Bridge, 50, meta)).Succeeded);
        }

        // The three scores count but have no name, which leaves two blanks before each 50.
        Assert.Equal("Ada 100,  50,  50,  50", GetAllScores(ada));
    }
}
