/*
 * Tests the push, achievement, room and analytics services against a local server, fakes and the
 * event log. Every test gets its own temporary directory, which is also the game's data folder, so
 * WriteSettings decides which services are configured. Settings are written before the service
 * under test starts. Requests and reports go out while the game runs, so the tests call Run
 * between a cause and the check of its effect.
 */
namespace Kestrova.Tests;

/// <summary>Services of other companies: each hears what the game reports, and nothing else.</summary>
public sealed class OutsideServiceTests : IDisposable
{
    readonly DirectoryInfo data = Directory.CreateTempSubdirectory();
    readonly Game game;

    public OutsideServiceTests() => game = new(folders: GameFolders.In(data.FullName) with { Data = data.FullName });

    public void Dispose()
    {
        // The game goes first, so that it no longer uses files in the directory when that is
        // deleted.
        game.Dispose();
        data.Delete(recursive: true);
    }

    /// <summary>
    /// Replaces the whole file, so one call must hold all the settings of a test.
    /// </summary>
    void WriteSettings(params (string Name, string Value)[] settings) =>
        File.WriteAllText(Path.Combine(data.FullName, "settings.json"), HVJsonHelper.Serialize(settings.ToDictionary(setting => setting.Name, setting => setting.Value)));

    [Theory]
    [InlineData("game 1", true), InlineData("", false)]
    public void A_configured_push_service_hears_of_the_device_and_of_opened_notifications(string gameId, bool isAsked)
    {
        using var server = new LocalServer(game, _ => new("ok"));
        WriteSettings(("amazonPushRegistrationUrl", server.Url + "register"), ("amazonPushOpenedUrl", server.Url + "opened"));
        AmazonPushNotificationManager.Initialize(gameId);
        var receiver = Scene.FindByPath(AmazonPushNotificationManager.PN_MANAGER_GAMEOBJECT_NAME)!;
        // Three messages make two requests, since a registration with an empty id is not passed
        // on.
        foreach (var (message, text) in new[] { ("OnRegistrationSuccess", ""), ("OnRegistrationSuccess", "a&gid=2"), ("OnNotificationOpened", "n 7") })
        {
            receiver.Send(message, text);
            // Running after each message keeps the requests in the order of the messages.
            game.Run(1);
        }

        // The id is kept even when the game id is empty and nothing is sent.
        Assert.Equal("a&gid=2", AmazonPushNotificationManager.GetRegistrationId());
        var paths = server.Requests.Select(request => request.Path).ToArray();
        Assert.Equal(isAsked ? 2 : 0, paths.Length);
        if (!isAsked)
            return;

        Assert.StartsWith("/register?app=", paths[0]);
        // The id contains "&gid=2" on purpose: unescaped, it would add a second gid to the
        // address.
        Assert.Contains("&reg=a%26gid%3D2&", paths[0]);
        Assert.EndsWith("&gid=game%201", paths[0]);
        Assert.EndsWith("&pid=n%207&flag=1&gid=game%201", paths[1]);
    }

    [Fact]
    public void A_push_service_accepts_a_posted_form()
    {
        using var server = new LocalServer(game, _ => new("ok"));
        // This only starts the task; the request is made while the game runs.
        HVEngineManager.taskHost.StartTask(AmazonPushHttp.WWWSendRequest(server.Url + "opened", HTTPMethod.POST, "pid=7&flag=1",
            AmazonPushHttp.ContentType.APPLICATION_X_WWW_FORM_URLENCODED));
        game.Run(1);
        var request = Assert.Single(server.Requests);
        Assert.Equal("POST", request.Method);
        Assert.Equal("/opened", request.Path);
        Assert.Equal("pid=7&flag=1", request.Body);
        Assert.Equal(NetworkUtil.CONTENT_X_FORM, request.Headers["Content-Type"]);
    }

    /// <summary>The platform's game services, which answer only when the test lets them.</summary>
    sealed class Platform : IGameServices
    {
        public readonly List<string> Reported = [];
        public Signal<string> AchievementReportSuccess { get; } = new();
        public Signal<string, string> AchievementReportFailed { get; } = new();
        /// <summary>
        /// Records the report and gives no answer; the test raises one of the two signals itself.
        /// </summary>
        public void SubmitAchievementProgress(string achievementID, int count) => Reported.Add(achievementID);
    }

    [Fact]
    public void A_platform_hears_of_one_achievement_after_the_other_whatever_it_answers()
    {
        WriteSettings(("achievementAntiinfantryI", "one"), ("achievementAntiinfantryIii", "three"));
        var tracker = new SceneObject("Tracker").Add<Rudid_ExternalAchievementTracker>();
        // This one count is enough for both configured achievements, so two reports are due.
        MessageManagerScript.IncStatEvent("AllSoldierEnemiesKilledByPlayer", 1, UniqueUnitType.None);
        tracker.ResolveAchievements();
        game.Run(1);   // the platform isn't there yet; the report waits

        var platform = new Platform();
        GlobalAccessor.Self.gameAchievementServices = platform;
        tracker.ResolveAchievements();
        // Asking twice must not report "one" twice.
        tracker.ResolveAchievements();
        game.Run(1);
        // An answer for another id doesn't end the wait for "one", so "three" is still held back.
        platform.AchievementReportSuccess.Raise("somebody else's");
        game.Run(1);
        Assert.Equal(["one"], platform.Reported);
        // A failure ends the wait just as a success does: "three" follows, and "one" is not tried
        // again here.
        platform.AchievementReportFailed.Raise("one", "offline");
        game.Run(1);
        Assert.Equal(["one", "three"], platform.Reported);
        platform.AchievementReportSuccess.Raise("three");
        game.Run(1);
        Assert.Equal(2, platform.Reported.Count);
    }

    /// <summary>A service of rooms that accepts every player.</summary>
    sealed class FakeRoomService : IRoomService
    {
        public readonly List<string> Calls = [];
        Action<string, object?[]> received = null!;

        public void Connect(string key, string connectionId, string userid, Component? host, Action connected, Action<string> failed)
        {
            Calls.Add($"{key} {connectionId} {userid}");
            // Answers at once, so Login is through with connecting and joining when it returns.
            connected();
        }

        public void UseDevelopmentServer(string address, int port) => Calls.Add($"{address}:{port}");

        public void JoinRoom(string name, string type, Action joined, Action<string> failed, Action<string, object?[]> received)
        {
            this.received = received;
            joined();
        }

        /// <summary>
        /// Echoes the message to the player with "me" as its sender. It needs the callback that
        /// JoinRoom stores, so a room must be joined first.
        /// </summary>
        public void Send(string type, object?[] values) => received(type, ["me", .. values]);
        public void LeaveRoom() => Calls.Add("left");
        public void Disconnect() => Calls.Add("gone");
    }

    [Fact]
    public void A_room_service_carries_what_players_say()
    {
        WriteSettings(("roomServiceKey", "key"));
        var events = new List<string>();
        // TrimEnd removes the space behind an event without values, such as NET_JOINEDROOM.
        Q_Event.Add((id, values) => events.Add($"{id} {string.Join(' ', values)}".TrimEnd()));
        var rooms = new FakeRoomService();
        // joinOnAwake makes Login enter a room as well, and developmentServer leads to the call
        // with "localhost:8184".
        var player = new PlayerIOManager(rooms) { joinOnAwake = true, developmentServer = true };
        player.Login("Ana", null);
        player.Send("Chat", "hello");
        player.Send("Chat");   // without a text nothing is sent
        player.processQueue();
        player.Logout();
        player.Send("Chat", "too late");
        Assert.Equal(["key public Ana", "localhost:8184", "left", "gone"], rooms.Calls);
        Assert.Equal(["NET_CONNECTED Ana", "NET_JOINEDROOM", "NET_RCV_CHAT me:hello", "NET_LEFTROOM Ana", "NET_DISCONNECTED Ana"], events);

        var errors = new List<string>();
        // Listens only from here on, so the list holds just the errors of the manager without a
        // service.
        game.Log.Written += (_, text) => errors.Add(text);
        var managerWithoutService = new PlayerIOManager();
        managerWithoutService.Login("", null);
        Assert.False(managerWithoutService.Connected);
        // An empty name is replaced by "Guest" and a number of one to four digits.
        Assert.Matches("^Guest[0-9]{1,4}$", managerWithoutService.userid);
        Assert.Equal(["Error connecting: there is no room service."], errors);
    }

    [Fact]
    public void What_an_analytics_service_would_hear_is_in_the_event_log()
    {
        EventLog.IsOn = true;
        FirebaseAnalyticsManager.SharedInstance.SendAnalyticEvent_HomeTap(A_HomeTap.Spin_Wheel);
        Rudid_Analytics_Adapter.TrackParamaterizedEvent("LevelUp", "7", "", "gold");
        // Each event is a line of its own, in the order sent; the empty parameter is left out, so
        // "7", "" and "gold" become "7, gold".
        Assert.Matches(@"Home +HomeTap Spin_Wheel\n.*LevelUp +7, gold\n", File.ReadAllText(EventLog.FilePath));
    }
}
