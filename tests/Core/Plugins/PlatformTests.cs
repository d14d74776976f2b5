/*
 * Each test registers a Platform object under a native class name through AndroidNativeManager, or
 * leaves it out to see the desktop's behaviour, and then calls the game's wrapper for that class.
 * Answers that the platform would send later are played by sending a message to the scene object
 * that listens for them. The last two tests go without such an object: one answers a dialog by
 * key, the other reads an analytics request from a LocalServer.
 */
namespace Kestrova.Tests;

/// <summary>Calls of the platform's own classes, and what the game makes of their answers.</summary>
public class PlatformTests
{
    /// <summary>
    /// Passes every call to one delegate, so a test can record calls or change the answer through a
    /// captured variable.
    /// </summary>
    sealed class Platform(Func<string, object?[], object?> answer) : INativeClass
    {
        public object? Call(string method, object?[] arguments) => answer(method, arguments);
    }

    /// <summary>
    /// The answer is compared with regard to case: the same word in lower case counts as a refusal.
    /// </summary>
    [Theory]
    [InlineData("StartGameFromAndroid", true)]
    [InlineData("startgamefromandroid", false)]
    public void The_start_waits_for_the_players_answer(string answer, bool mayStart)
    {
        using var game = new Game();
        // Refusing just this method makes the start ask the player; all other calls return null.
        AndroidNativeManager.SetInstance(AndroidPermissionUtil.CLASS_PERMISSION_UTIL,
            new Platform((method, _) => method == "isAllRequiredPermissionsGranted" ? false : null));
        bool? isGranted = null;
        AndroidPermissionUtil.AskAndroidPermissionsOnStart(result => isGranted = result);
        game.Run(1);
        Assert.Null(isGranted);
        // The platform finds its listener by object name and method name, so both strings must
        // match. The object removes itself once it has been answered.
        Scene.FindByPath("HVPermissionPluginObject")!.Send("OnAllRequiredPermissionGrantedCallback", answer);
        Assert.Equal(mayStart, isGranted);
        Assert.Null(Scene.FindByPath("HVPermissionPluginObject"));
    }

    [Fact]
    public void The_platform_registers_the_device_for_push_notifications()
    {
        using var game = new Game();
        var calls = new List<string>();
        AndroidNativeManager.SetInstance(HVPushNotification.CLASS_JAVA_HV_PUSH_NOTIFICATION, new Platform((method, values) =>
        {
            calls.Add($"{method}({string.Join(",", values)})");
            return null;
        }));
        HVPluginsManager.Initialize();
        // Initialize makes calls of its own, which must not mix with those of the registration.
        calls.Clear();
        HVPushNotification.RegisterForPushNotification("game", "address");
        // The empty place before "game" is a first argument that is null or empty; string.Join
        // writes both as nothing.
        Assert.Equal(["setPushNotificationState(True)", "registerForGCM(,game,address)"], calls);
        var registrationId = "";
        HVPushNotification.onPushNotificationRegistration.Add(id => registrationId = id);
        PluginsManager.GetManagerScript().Owner.Send("OnPushNotificationRegistration", "one");
        Assert.Equal("one", registrationId);
    }

    [Fact]
    public void Negative_coordinates_are_a_location_but_zeros_are_not()
    {
        using var game = new Game();
        var location = """{ "latitude": -33.9, "longitude": -70.6 }""";
        AndroidNativeManager.SetInstance(AndroidLocation.CLASS_LOCATION, new Platform((_, _) => location));
        Assert.Equal(-70.6, HVLocationManager.GetUserLocation().longitude);
        location = """{ "latitude": 0, "longitude": 0 }""";
        // Zeros for both values are taken as no answer, so the last known location, -70.6, stays.
        Assert.Equal(-70.6, HVLocationManager.GetUserLocation().longitude);
    }

    [Fact]
    public void A_desktop_has_no_location_service_to_ask_for()
    {
        using var game = new Game();
        var answers = new List<bool>();
        HVLocationManager.AskForLocationPermissionAndService(default, (service, permission) => answers.AddRange([service, permission]));
        // The game has not run a step since the question, so the refusal must come within the
        // call.
        Assert.Equal([false, false], answers);
    }

    [Fact]
    public void A_question_is_answered_by_key_also_in_front_of_the_next_scene()
    {
        using var game = new Game();
        HVPluginsManager.Initialize();
        DialogButton? answer = null;
        AndroidUtil.ShowNativeDialog("Go on?", "Yes", "No", "", button => answer = button);
        // The scene changes while the question is open; the dialog must survive that and still
        // receive the key.
        Scene.Load("Empty", () => { });
        game.Run(1);
        game.Input.Post(InputEvent.Press(Key.Escape));
        game.Run(1);
        // Escape stands for the second button, "No".
        Assert.Equal(DialogButton.NEGATIVE, answer);
    }

    [Fact]
    public void Analytics_reach_the_collector_and_tell_the_country_soon_after_the_start()
    {
        using var game = new Game();
        using var server = new LocalServer(game, _ => new(""));
        HVPluginsManager.Initialize();
        // The sent path must begin with a single slash, so the address is given without its
        // closing one.
        ProjectManager.Instance.hvaCollectorUrl = server.Url.TrimEnd('/');
        ProjectManager.Instance.customHeadersForAlibaba = new[] { new { name = "X-Game", value = "kestrova" } };
        HVPluginsManager.SetBXUserId("player-7");
        HVPluginsManager.InitializeHVAnalytics();
        // Stored only after analytics have started, so the event must read the country when it is
        // sent, not at initialization.
        HVPlayerPref.SetString("HV_PLUGINS_COUNTRY_NAME", "VELGIA");
        HVPlayerPref.SetString("HV_PLUGINS_COUNTRY_CODE", "VL");
        // With game time at a standstill the event must still go out, so its delay cannot depend
        // on scaled time.
        Time.Scale = 0;
        server.RunUntil(() => server.Requests.Count == 1);

        var sent = server.Requests.Single();
        Assert.Equal("/DataTracking/data_android1.0.php", sent.Path);
        Assert.Equal("kestrova", sent.Headers["X-Game"]);
        // %3B is an escaped semicolon: the event carries ";VELGIA;VL;".
        Assert.Contains("userId=player-7&eventName=Player_Data&subEvent=%3BVELGIA%3BVL%3B", sent.Body);
    }
}
