namespace Kestrova;

/// <summary>Shows one screen of its scene at a time. Screens and popups are templates, known by their names.</summary>
public sealed partial class Q_StateManager : Component
{
    const string LiveEventScreenName = "LeveEventScreen_UGUI";
    const string MatchResultScreenName = "PVPMatchResultScreen_UGUI";

    /// <summary>Seconds until a screen that was left is destroyed.</summary>
    const float DestroyDelay = 0.3f;

    /// <summary>The preference with the screen that the next menu opens first.</summary>
    public const string NextScreenKey = "GoToScreen";

    static readonly CurrentInstance<Q_StateManager> instance = new();

    /// <summary>The manager of the current scene.</summary>
    public static Q_StateManager? self => instance.Value;

    public static SceneObject? activeScreen => self?.ActiveScreen?.Owner;

    /// <summary>Raised when another screen is shown, with its name and the tag that `GoToState` was given.</summary>
    public static readonly Signal<string, string> OnScreenChange = new();

    /// <summary>The home screen.</summary>
    public string mainState = "";

    /// <summary>The screen where the way back ends. Opening it forgets the earlier screens.</summary>
    public string BackButtonDefault = "";

    /// <summary>Screens that the way back leaves out.</summary>
    public string[] backButtonExceptions = [];

    /// <summary>The template that stays over the screens, such as the header.</summary>
    public string UIconstantPrefab = "";

    /// <summary>The screens that are shown without <see cref="UIconstantPrefab"/>.</summary>
    public string[] UIConstantsExceptions = [];

    /// <summary>Whether the scene opens the screen that the previous scene asked for, in place of <see cref="mainState"/>.</summary>
    public bool overrideMainState = true;

    /// <summary>After the first lesson this scene begins with the choice of a mission. Nothing sets this.</summary>
    public bool ISMainTutorial;

    /// <summary>This scene is a mission. Tells nothing about open menus, despite the name.</summary>
    public bool IsIngameMenu;

    /// <summary>False: `GoToState` does nothing. Nothing sets this.</summary>
    public bool AllowStateTransition = true;

    /// <summary>The next popup leaves the previous one in sight. Nothing sets this.</summary>
    public bool ISActivePrePopup;

    /// <summary>The mission chosen before a bonus mission. It is chosen again when a popup closes. Nothing sets this.</summary>
    public Mission? prevMission;

    readonly Stack<string> panelHistory = new();
    SceneObject screens = null!;
    SceneObject popups = null!;
    SceneObject lessons = null!;

    /// <summary>What stands around all screens, such as the header.</summary>
    public SceneObject? uiConstants { get => field.NullIfDestroyed(); private set; }

    public Q_Panel? ActiveScreen { get => field.NullIfDestroyed(); private set; }

    /// <summary>The screen that is open now, not the previous one. Unlike <see cref="ActiveScreen"/>, it needs no panel.</summary>
    public SceneObject? LastScreen { get => field.NullIfDestroyed(); private set; }

    /// <summary>The name of the previous screen.</summary>
    public string PreviousScreenName { get; private set; } = "";

    protected override void OnCreated()
    {
        instance.Value = this;
        screens = Owner.Child("Screens");
        popups = Owner.Child("Popups");
        lessons = Owner.Child("Lessons");
        if (!OpenWantedScreen())
            OpenMainScreen();
    }

    bool OpenWantedScreen()
    {
        if (!overrideMainState || !Prefs.Has(NextScreenKey))
            return false;

        var screen = Prefs.GetText(NextScreenKey);
        Prefs.Delete(NextScreenKey);
        if (screen != MatchResultScreenName)
            return SwitchToScreen(screen);

        var hasResult = PersistentDataManager.gameMode == GameMode.PVPMode && MatchConnection.Current != null;
        return hasResult && SwitchToScreen(screen, "Result");
    }

    void OpenMainScreen()
    {
        if (mainState == "")
            return;

        if (ISMainTutorial && PersistentDataManager.IsFTUETutorialStateFinished(eFTUE_SAVE_STATE.ImminentThreat))
            SwitchToScreen("CanvasMissionScreen");
        else if (IsIngameMenu && PersistentDataManager.gameMode == GameMode.PVPMode)
            SwitchToScreen("HUDMainMenuPanel_PVP");
        else
            SwitchToScreen(mainState);
    }

    /// <summary>Opens a screen. If it is the active one, it only starts over, if it can.</summary>
    public void SwitchScreen(string screen, string tag)
    {
        if (ActiveScreen?.Owner.Name != screen)
            SwitchToScreen(screen, tag);
        else if (ActiveScreen is IRestartablePanel restartable)
            restartable.RestartPanel();
    }

    /// <summary>Goes back to the previous screen.</summary>
    public void SwitchScreen(string tag)
    {
        if (panelHistory.TryPeek(out var last) && last == LiveEventScreenName && !Utility.CheckInternetConnectionWithOutHittingURL())
        {
            D_Panel_SimpleOk.Open("Label_NotConnectedTitle", "Label_NotConnectedBody",
                () => SwitchToScreen(BackButtonDefault), backKeyAnswers: true);
            return;
        }

        if (FindTemplate(panelHistory.Count > 0 ? panelHistory.Pop() : BackButtonDefault) is { } target)
            Show(target, tag);
        else
            Game.Current.Log.Warn("There is no screen to go back to.");
    }

    /// <summary>Opens a screen. False when no template has this name.</summary>
    bool SwitchToScreen(string name, string tag = "")
    {
        if (FindTemplate(name) is not { } template)
        {
            Game.Current.Log.Error($"There is no screen '{name}'.");
            return false;
        }

        UpdateHistory(ActiveScreen?.Owner.Name, name);
        Show(template, tag);
        return true;
    }

    void UpdateHistory(string? previousName, string nextName)
    {
        if (nextName == BackButtonDefault)
            panelHistory.Clear();
        else if (previousName != null && !backButtonExceptions.Contains(previousName) && panelHistory.FirstOrDefault() != previousName)
            panelHistory.Push(previousName);
    }

    void Show(Template template, string tag = "")
    {
        var name = template.Name;
        RemoveActiveScreen();
        UpdateConstants(name);
        LastScreen = template.New(parent: screens);
        ActiveScreen = LastScreen.Get<Q_Panel>();
        if (ActiveScreen is null)
            Game.Current.Log.Error($"The screen '{name}' has no panel.");

        OnScreenChange.Raise(name, tag);
        MessageManagerScript.UpdateMenuBackground();
    }

    void RemoveActiveScreen()
    {
        if (ActiveScreen is not { } screen)
        {
            LastScreen?.Destroy();   // the last screen had no panel
            return;
        }

        ActiveScreen = null;
        PreviousScreenName = screen.Owner.Name;
        screen.TurnOffPanel();
        screen.OnExit();
        StartTask(DestroyLater(screen.Owner));
    }

    static Steps DestroyLater(SceneObject screen)
    {
        yield return RealSeconds(DestroyDelay);   // screens also change while the game is paused
        screen.Destroy();
    }

    void UpdateConstants(string screen)
    {
        if (UIConstantsExceptions.Contains(screen))
            uiConstants?.Destroy();
        else if (uiConstants is null && UIconstantPrefab != "")
            uiConstants = FindTemplate(UIconstantPrefab)?.New(parent: screens);
    }

    /// <summary>Shows or hides the screen that is open now. <see cref="SwitchScreen(string, string)"/> opens another one.</summary>
    public void SetActiveScreen(bool active) => ActiveScreen?.Owner.Active = active;
}
