namespace Kestrova;

/// <summary>Shows the background that belongs to the menu's open screen.</summary>
public sealed class MenuManager : Component
{
    /// <summary>Raised with true when a screen of the menu opens, and with false when it goes.</summary>
    public static readonly Signal<bool> OnEnableUIEvent = new();

    /// <summary>Another screen is shown now.</summary>
    public static Signal OnEnableHomeScreenBG => MessageManagerScript.OnUpdateMenuBackground;

    /// <summary>Draws the backgrounds that are scenes of their own, not flat pictures.</summary>
    public Camera? _camera;

    /// <summary>The background of the home screen, and of most screens for matches.</summary>
    public SceneObject HomeScreen = null!;

    /// <summary>The background of the hangar and of the boosters.</summary>
    public SceneObject HangerScreen = null!;

    /// <summary>The background of all other screens. The mission map keeps the previous screen's background, if there is one.</summary>
    public SceneObject MissionScreen = null!;

    SceneObject? currentObj;

    protected override void OnCreated()
    {
        Listen(OnEnableHomeScreenBG, OnEnableHomeScreen);
        Listen(OnEnableUIEvent, _ => _camera?.On = true);   // the camera stays on when a screen goes
        _camera?.On = true;
        MissionScreen.Active = false;
        HangerScreen.Active = false;
        HomeScreen.Active = false;
    }

    protected override void OnStarted()
    {
        if (currentObj is null)
            OnEnableHomeScreen();   // shows the background of whichever screen is open
    }

    /// <summary>Shows the background that belongs to the open screen, whichever that is.</summary>
    void OnEnableHomeScreen()
    {
        StopTask(nameof(ShowBG));
        StartTask(ShowBG());
    }

    Steps ShowBG()
    {
        yield return EndOfFrame;
        while (Q_StateManager.activeScreen is null)
            yield return EndOfFrame;

        var before = currentObj;
        currentObj = Q_StateManager.activeScreen.Name switch
        {
            RUDID_PanelManager.HomeScreenName => HomeScreen,
            CanvasMenuHanger.Name or CanvasEnhancementScreen.Name => HangerScreen,
            CanvasMissionScreen.Name => before ?? MissionScreen,   // the map keeps the previous screen's background
            _ when PVP_MultiplayerData.GetCurrentScreenType is not (eScreen.None or eScreen.Result) => HomeScreen,
            _ => MissionScreen,
        };
        currentObj.Active = true;
        if (before != null && before != currentObj)
            before.Active = false;
    }
}
