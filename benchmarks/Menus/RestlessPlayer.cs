/*
 * Plays the game through its input, one random action at a time, and compares the errors and the
 * screen before and after each. A game that quits is replaced by a new one on the same folder, so
 * saved progress lives on, as do the count of actions, the network state and the current screen.
 * For a veteran, the constructor first prepares that folder with a short-lived game of its own.
 */
namespace Kestrova.Benchmarks.Menus;

/// <summary>Clicks, types, drags and waits at random, and notes what breaks and which screens can't be left.</summary>
public sealed class RestlessPlayer
{
    /// <summary>A screen counts as a dead end after this many actions.</summary>
    const int MaxActionsOnScreen = 1500;

    const int StartingCurrency = 100_000;
    const int MaxWaitFrames = 300;
    const int MaxPauseFrames = 20;

    /// <summary>
    /// Leaves out the mouse buttons by their order in the enum, so it depends on the values of Key.
    /// </summary>
    static readonly Key[] keys = [.. Enum.GetValues<Key>().Where(key => key > Key.MouseMiddle)];

    readonly string folder;
    readonly string services;
    readonly Random random;
    Game game = null!;
    /// <summary>
    /// The running game asks for this through a callback, so a change takes effect without a
    /// restart.
    /// </summary>
    bool isOnline = true;
    string screen = "";

    /// <summary>The first action on the current screen.</summary>
    int screenStart;

    public HashSet<string> Seen { get; } = [];
    public List<string> Faults { get; } = [];

    /// <summary>A veteran has all ranks, and money for everything.</summary>
    public RestlessPlayer(string folder, string services, int seed, bool isVeteran)
    {
        this.folder = folder;
        this.services = services;
        random = new(seed);
        if (!isVeteran)
            return;

        // Uses the folder of the later games and is disposed of when the constructor ends, before
        // Play can start one.
        using var setupGame = new Game(seed, GameFolders.In(folder));
        HVGameVariable.Instance.Init(isAbTesting: false);
        MissionStart.LoadProgress();
        PersistentDataManager.SkipLessons();
        PersistentDataManager.AdjustExperiencePoints(1_000_000);
        foreach (var currency in new[] { CurrencyType.Standard, CurrencyType.Premium, CurrencyType.BattleTokens, CurrencyType.Tickets })
            PersistentDataManager.ClearCurrency($"{currency}", StartingCurrency);   // sets the balance

        Prefs.Set(EulaScreen_UGUI.AcceptedKey, 1);
        // The later games share only the folder with this one, so what isn't saved is lost.
        PersistentDataManager.SavePlayerData();
    }

    /// <summary>Plays, and starts the game again each time that it was closed.</summary>
    public void Play(int actionCount)
    {
        // Counts across restarts, so a game that quits early doesn't add actions.
        var actionNumber = 0;
        while (actionNumber < actionCount)
        {
            Start();
            while (actionNumber < actionCount && !game.IsQuitting)
            {
                ActAndWatch(actionNumber);
                actionNumber++;
            }

            game.Dispose();
        }
    }

    void ActAndWatch(int actionNumber)
    {
        var errors = game.Errors.Count;
        Act();
        // Takes only the errors that this action added. They are noted under the screen on which
        // it began, as the name is updated afterwards.
        Faults.AddRange(game.Errors.Skip(errors).Select(error => $"On {screen}: {error}"));
        if (GetScreenName() != screen)
        {
            screen = GetScreenName();
            screenStart = actionNumber;
        }
        else if (actionNumber - screenStart == MaxActionsOnScreen)
            Faults.Add($"No way leads on from {screen}.");

        Seen.Add(screen);
    }

    void Start()
    {
        game = new(random.Next(), GameFolders.In(folder)) { Drawing = { IsRenderingEnabled = false }, Web = { HasNetwork = () => isOnline, FramesWaitForReplies = true } };
        game.Scenes.Sources.Add(MissionScene.Find);
        OnlineServices.Use(services);
        if (random.Next(2) == 0)
            AutoPlayer.AddToGame();   // a random player hardly ever wins, so the automatic one flies in half of the games

        // Comes last, so that the scene starts with the missions, the services and the automatic
        // player in place.
        Scene.Load("Start");
    }

    /// <summary>
    /// Open popups are part of the name, so a popup that opens or closes counts as a change of
    /// screen and restarts the count for dead ends.
    /// </summary>
    string GetScreenName() => string.Join(" + ", new[] { Q_StateManager.activeScreen?.Name }
        .Concat(Q_StateManager.self?.popUpHistory.Select(popup => popup.Name) ?? []));

    void Act()
    {
        // Of 20 numbers, nine click a control, two press a random key and four press Enter. If
        // there are no controls, the nine fall through to the random key, which then has eleven.
        switch (random.Next(20))
        {
            case < 9 when game.Controls() is { Count: > 0 } controls:
                var control = controls[random.Next(controls.Count)];
                game.ClickAt(control.Rect.ToWindow(control.Rect.Size * new Vector2(random.NextSingle(), random.NextSingle())));
                break;
            case < 11:
                game.Press(RandomKey);
                break;
            case < 15:
                game.Press(Key.Enter);
                break;
            case 15:
                game.Press(Key.Escape);
                break;
            case 16:
                // One text in three has characters that could upset queries, markup, formatting or
                // text storage. The others are plain numbers.
                game.Type(random.Next(3) == 0 ? "';\0<b>😀 %s" : $"{random.Next()}");
                break;
            case 17:
                game.Drag(RandomPoint, RandomPoint);
                break;
            case 18:
                // RandomKey draws anew at each use, so the key is kept in order to release the
                // same one.
                var held = RandomKey;
                game.Input.Post(InputEvent.Press(held));
                Wait(MaxWaitFrames);
                game.Input.Post(InputEvent.Release(held));
                break;
            default:
                // Goes offline in one of ten cases, and stays so until this case comes up again,
                // on average 20 actions later.
                isOnline = random.Next(10) > 0;
                Wait(MaxWaitFrames);
                break;
        }

        // Gives the game at least one frame to react before ActAndWatch looks at the errors and
        // the screen.
        Wait(MaxPauseFrames);
    }

    Key RandomKey => keys[random.Next(keys.Length)];

    Vector2 RandomPoint => new(random.Next(game.Window.Width), random.Next(game.Window.Height));

    void Wait(int maxFrames)
    {
        // The upper bound is exclusive: a maximum of 300 gives 1 to 299 frames. Stops early if the
        // game quits.
        for (var frames = random.Next(1, maxFrames); frames > 0 && !game.IsQuitting; frames--)
            game.Step();
    }
}
