/*
 * Checks how a game's progress reaches the online services when either side is cut off, refuses,
 * forgets the player or holds something else. Headless games earn cash and run for simulated
 * seconds, and the tests then compare the local amount with the one the services keep. Saving and
 * sending are separate: a save counts locally at once, while the services get it only when the
 * game runs on. Where both sides have gone different ways, CloudSave holds a Difference and
 * neither amount may be replaced.
 */
namespace Kestrova.Tests;

public sealed class CloudSaveTests : IDisposable
{
    /// <summary>Seconds after which the game has surely tried again: it does so at least every 30.</summary>
    const float RetryTime = 35;

    readonly LocalServices services = new();

    public void Dispose() => services.Dispose();

    [Fact]
    public void Progress_reaches_the_services_whenever_they_are_there()
    {
        using var machine = new HeadlessGame(services);
        Assert.Equal("", machine.PlayerId);   // the start doesn't wait for the services
        machine.Run(5);
        var player = machine.PlayerId;
        var start = machine.Cash;
        Assert.NotEqual("", player);
        Assert.Equal(start, machine.GetRemoteCash());

        // The game earns and runs on for 60 seconds while the services are away, so its attempts
        // to send must fail. The 100 has to arrive later without another save.
        services.Restart(meanwhile: () =>
        {
            machine.AddCashAndSave(100);
            machine.Run(60);
        });
        machine.Run(RetryTime);
        Assert.Equal(start + 100, machine.GetRemoteCash());

        machine.AddCashAndSave(10);
        machine.Restart();   // restarts before the services can answer
        machine.Run(5);
        Assert.Equal(player, machine.PlayerId);
        // Both amounts count from the start: 100 earned during the outage and 10 just before the
        // restart make 110.
        Assert.Equal(start + 110, machine.Cash);
        Assert.Equal(start + 110, machine.GetRemoteCash());
    }

    /// <summary>The services register only a limited number of new players from one address.</summary>
    [Fact]
    public void A_new_player_who_is_refused_plays_on_and_is_let_in_later()
    {
        // Uses up the number of new players allowed, with 300 registrations under different ids: i
        // = 12 gives K4_00000012. The game that starts afterwards is refused and keeps an empty
        // player id.
        using (var http = new HttpClient { DefaultRequestHeaders = { { "Installation-Secret", "a" } } })
            for (var i = 0; i < 300; i++)
                http.Send(new(HttpMethod.Post, services.Url + "user/login/unregistered/") { Content = new FormUrlEncodedContent([new("uid", $"K4_{i:d8}")]) });

        using var machine = new HeadlessGame(services);
        machine.AddCashAndSave(100);
        machine.Run(60);
        Assert.Equal("", machine.PlayerId);
        // Moves only the services' clock, so that they admit new players again. The game still has
        // to run until its next attempt.
        services.Clock.Move(TimeSpan.FromMinutes(1));
        machine.Run(RetryTime);
        Assert.Equal(machine.Cash, machine.GetRemoteCash());
    }

    [Fact]
    public void Nothing_is_lost_or_doubled_however_often_game_and_services_are_cut_off()
    {
        using var machine = new HeadlessGame(services);
        // The fixed seed gives the same course of cuts in each run, so a failure can be repeated.
        var random = new Random(7);
        var cash = machine.Cash;
        for (var round = 0; round < 50; round++)
        {
            var earned = random.Next(1, 100);
            machine.AddCashAndSave(earned);
            cash += earned;
            // Runs 0 to 11 frames, so that the cuts below hit a save before it is sent, on its way
            // or after its answer.
            machine.Run(random.Next(12) * Time.SecondsPerFrame);
            if (random.Next(4) == 0)
                services.Restart();

            if (random.Next(3) > 0)
                machine.Restart();

            // Only the local amount must be right after each round, as the services may still lag
            // behind. They are compared once, after the time for a retry.
            Assert.Equal(cash, machine.Cash);
        }

        machine.Run(RetryTime);
        Assert.Equal(cash, machine.Cash);
        Assert.Equal(cash, machine.GetRemoteCash());
    }

    [Fact]
    public void A_copied_game_asks_before_it_replaces_what_the_first_one_has_reached()
    {
        // The copy goes on as the same player from the same amount. The first game then sends its
        // 100 before the copy earns 20, so the copy's save no longer follows from what the
        // services hold.
        using var first = new HeadlessGame(services);
        first.Run(5);
        var start = first.Cash;
        using var copy = new HeadlessGame(first);
        copy.Run(5);
        first.AddCashAndSave(100);
        first.Run(5);
        copy.AddCashAndSave(20);
        var answers = 0;
        for (var frame = 0; frame < 10; frame++)
        {
            GameSync.SaveGameOnServer(null, () => answers++);   // calls during the comparison are answered, too
            copy.Run(Time.SecondsPerFrame);
        }

        copy.Run(5);
        Assert.Equal(10, answers);
        // Nothing is replaced while the question is open: the services keep start + 100, the copy
        // keeps start + 20, and the Difference holds the remote side for the comparison.
        Assert.Equal(start + 100, CloudSave.Instance!.Difference!.RemoteProgress!.currency.Find(money => money.pk == "Standard")!.currencyAmount);
        Assert.Equal(start + 20, copy.Cash);
        Assert.Equal(start + 100, copy.GetRemoteCash());
        Assert.Equal("Label_Progression_Both", CloudSave.Instance.Difference.MessageKey);
    }

    /// <summary>Earlier services accept the version's token only exactly as they sent it.</summary>
    [Fact]
    public void Progress_reaches_services_of_an_earlier_version()
    {
        using var machine = new HeadlessGame(services);
        machine.Run(5);
        // Takes a real save and its token from the services, so that the simulated older server
        // begins with a state the game knows.
        var reply = machine.RunUntilAnswered(GameService.Load(Login.Current!)).Reply;
        var player = machine.PlayerId;
        var token = reply["version_token"].AsString!;
        var saves = new List<string> { reply["game_content"].AsString! };
        using var earlier = new LocalServer(Game.Current, request =>
        {
            // Reads one field of the form in the body. Plus signs become spaces before the
            // unescaping, as a real plus arrives as %2B and must survive. A missing field throws.
            string Field(string name) => Uri.UnescapeDataString(request.Body.Split('&').First(field => field.StartsWith(name + "="))[(name.Length + 1)..].Replace('+', ' '));
            switch (request.Path.Trim('/').Split('/')[^1])
            {
                case "match_version":
                    return new($$"""{"success":true,"is_matched":{{(Field("version_token") == token ? "true" : "false")}}}""");
                case "load_game":
                    return new($$"""{"success":true,"game_content":"{{saves[^1]}}","version_token":"{{token}}"}""");
                case "save_game":
                    // Accepts a save only if the current token stands inside the packed progress,
                    // and then changes the token. The list starts with one save, so the first
                    // accepted one makes the token "t2", and the next flight must send that back.
                    if (!SavePackage.Unpack(player, Field("game_state"))!.Contains($"<versionToken>{token}</versionToken>"))
                        return new("""{"success":false,"reason":"version_token is old"}""");

                    saves.Add(Field("game_state"));
                    token = $"t{saves.Count}";
                    return new($$"""{"success":true,"version_token":"{{token}}"}""");
                default:
                    return new("""{"success":true}""");
            }
        });
        PersistentDataManager.SetVersionToken(token);   // as an earlier version of the game has saved it
        OnlineServices.Use(earlier.Url);
        for (var flight = 1; flight <= 3; flight++)
        {
            machine.AddCashAndSave(100);
            // The list already holds the loaded save, so flight 1 waits for a second entry, flight
            // 2 for a third. The second that follows lets the game take in the answer with the new
            // token.
            machine.RunUntil(() => saves.Count > flight);
            machine.Run(1);
            Assert.Null(CloudSave.Instance!.Difference);
        }
    }

    /// <summary>
    /// The second machine saves without having earned anything. That must not count as progress of
    /// its own, or the first machine's next 100 would end in a Difference.
    /// </summary>
    [Fact]
    public void A_second_machine_on_which_nobody_plays_is_in_nobodys_way()
    {
        using var first = new HeadlessGame(services);
        first.Run(5);
        var start = first.Cash;
        using var second = new HeadlessGame(first);
        second.Save();
        second.Run(5);
        first.AddCashAndSave(100);
        first.Run(5);
        Assert.Null(CloudSave.Instance!.Difference);
        Assert.Equal(start + 100, first.GetRemoteCash());
    }

    [Fact]
    public void Older_files_that_were_put_back_replace_nothing_unasked()
    {
        using var machine = new HeadlessGame(services);
        machine.Run(5);
        var start = machine.Cash;
        var key = PersistentDataManager.PlayerDataStorageId;
        // Keeps the stored player data from before the 9000 are earned. Put back and loaded by the
        // restart, it makes the game continue from the old amount: 1 more gives start + 1, while
        // the services hold start + 9000.
        var old = Prefs.GetText(key);
        machine.AddCashAndSave(9000);
        machine.Run(5);
        Prefs.Set(key, old);
        machine.Restart();
        machine.AddCashAndSave(1);
        machine.Run(5);
        Assert.NotNull(CloudSave.Instance!.Difference);
        Assert.Equal(start + 1, machine.Cash);
        Assert.Equal(start + 9000, machine.GetRemoteCash());
    }

    [Fact]
    public void A_player_whom_the_services_have_forgotten_goes_on_as_a_new_one()
    {
        using var machine = new HeadlessGame(services);
        machine.Run(5);
        var player = machine.PlayerId;
        var start = machine.Cash;
        // The game isn't told of the deletion. It finds out when it sends the 100, and must then
        // register anew and take its progress along.
        machine.RunUntilAnswered(GameService.DeletePlayer(Login.Current!));
        machine.AddCashAndSave(100);
        machine.Run(10);
        Assert.NotEqual(player, machine.PlayerId);
        Assert.Equal(start + 100, machine.Cash);
        Assert.Equal(start + 100, machine.GetRemoteCash());
    }

    [Fact]
    public void An_answer_that_comes_late_ends_no_later_login()
    {
        using var machine = new HeadlessGame(services);
        machine.Run(5);
        var login = Login.Current!;
        var isRefused = false;
        // The request goes out with a key the services refuse, and the good login is back before a
        // frame has run. The refusal thus arrives while another login is current, and must leave
        // that one alone.
        Login.Current = login with { Key = "worn out" };
        CloudSave.SendWithLogin(GameService.ListPlayerMessages, _ => { }, () => isRefused = true);
        Login.Current = login;
        machine.RunUntil(() => isRefused);
        Assert.Equal(login, Login.Current);
    }

    [Fact]
    public void A_reset_leaves_nothing_there_and_needs_the_services()
    {
        using var machine = new HeadlessGame(services);
        machine.Run(5);
        var player = Login.Current!;
        var answers = new List<string>();
        void Reset() => ClearUserDataFromServer.Execute(() => answers.Add("done"), () => answers.Add("failed"));

        // The first reset is tried while the services are away. It must answer "failed" and leave
        // the game able to save and send as before.
        services.Restart(meanwhile: () =>
        {
            Reset();
            machine.RunUntil(() => answers.Count == 1);
        });
        machine.AddCashAndSave(100);   // the game goes on after the failed reset
        machine.Run(RetryTime);
        Assert.Equal(machine.Cash, machine.GetRemoteCash());
        Reset();
        machine.AddCashAndSave(100);   // earned too late, as everything is being deleted
        machine.RunUntil(() => answers.Count == 2);
        // Gives a save that is still waiting the time to go out. If it did, it could bring the
        // deleted player back, and the load with the old login would find something.
        machine.Run(60);
        Assert.Equal(["failed", "done"], answers);
        Assert.Equal("User does not exist", machine.RunUntilAnswered(GameService.Load(player)).Reason);
    }
}
