namespace Kestrova;

/// <summary>Opens and closes screens and popups by name, for everybody and in any scene.</summary>
public static partial class RUDID_PanelManager
{
    /// <summary>Where the templates of screens and popups stand.</summary>
    public const string TemplateFolder = "03_UIPopupPrefab/";

    public const string HomeScreenName = "HomeScreen_UGUI";

    /// <summary>Covers the screen while the player waits.</summary>
    public const string LoadingOverlayName = "LoadingOverlay_UGUI";

    /// <summary>Says what the player waits for.</summary>
    public const string LoadingPromptName = "LoadingGamePrompt_UGUI";

    /// <summary>The shop, which opens over any screen.</summary>
    public const string StorePopupName = "StorePopUp_UGUI";

    /// <summary>Offers a new player on this machine to go on with an account from elsewhere.</summary>
    public const string HaveAccountPopupName = "HaveAccountPopup_UGUI";

    static Q_StateManager Screens =>
        Q_StateManager.self ?? new SceneObject("Screens").Add<Q_StateManager>(s => s.overrideMainState = false);

    /// <summary>Runs the panel manager's method of that name.</summary>
    public static void CallFunction(PanelFunctions function, string[]? parameters = null, string tag = "")
    {
        if (!InputManager.isActive)
            return;

        var first = parameters?.FirstOrDefault() ?? "";
        switch (function)
        {
            case PanelFunctions.GoToState:
                GoToState(first, tag);
                break;
            case PanelFunctions.CallEvent:
                Q_EventManager.CallEvent(first, [.. parameters?.Skip(1) ?? []]);
                break;
            case PanelFunctions.PreviousState:
                PreviousState();
                break;
            case PanelFunctions.ActivatePopUp:
                ActivatePopUp(first, hidesScreen: parameters?.Length > 1);
                break;
            case PanelFunctions.DeactivatePopUp:
                DeactivatePopUp(first);
                break;
            case PanelFunctions.FaceBookPost:
                FaceBookPost(parameters ?? []);
                break;
            case PanelFunctions.PostToFB:
                PostToFB();
                break;
            case PanelFunctions.ClearPrefs:
                ClearPrefs();
                break;
        }
    }

    /// <summary>Opens a screen. Listeners to `OnScreenChange` get <paramref name="tag"/>.</summary>
    public static void GoToState(string screen, string tag = "")
    {
        if (!Screens.AllowStateTransition)
            return;

        Rudid_Analytics_Adapter.TrackMenuFlow(screen);
        AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.ScreenTransition);
        Screens.SwitchScreen(screen, tag);
        var button = screen switch
        {
            "MissionScreen" => "Mission",
            "LoadoutScreen" => "Hangar",
            "OptionsPopUp_UGUI" => "Settings",
            _ => null,
        };
        if (button != null)
            RudidFireBaseEvent.HomeHUDPanelButonAction(button);
    }

    public static void PreviousState() => Screens.SwitchScreen(tag: "");

    /// <summary>Null when no popup was opened.</summary>
    public static SceneObject? ActivatePopUp(string name, bool hidesScreen = false)
    {
        AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.PopupActive);
        return Screens.ActivatePopUp(name, hidesScreen);
    }

    /// <summary>Closes the oldest popup of this name, else the oldest whose name contains it; without a name, the newest.</summary>
    public static void DeactivatePopUp(string name = "")
    {
        AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.PopupDeactivate);
        Q_StateManager.self?.DeactivatePopUp(name);
    }

    /// <summary>Closes this popup, whatever else is open.</summary>
    public static void DeactivatePopUp(SceneObject popup)
    {
        AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.PopupDeactivate);
        Q_StateManager.self?.DeactivatePopUp(popup);
    }

    public static void DeactivateLoadingPopUp() => Q_StateManager.self?.DeactivateLoadingPopUp();

    /// <summary>Shows a picture from the network once its file is there. It doesn't start the download.</summary>
    public static void ShowDownLoadImage(string url, Image image) =>
        UGUI.DownloadTexture(url, image, fades: !HVImageUtil.IsImageDownloaded(url));
}
