namespace Kestrova;

/// <summary>Popups stand over the screen. Only the newest is seen.</summary>
public sealed partial class Q_StateManager
{
    const string LessonFolder = "04_FTUE/";
    const string PausePopupName = "CanvasPopupPause";
    const string LessonBackgroundName = "FTUEBGPanel";

    readonly List<SceneObject> openPopups = [];

    public static Template? FindTemplate(string name) => Resources.Template(RUDID_PanelManager.TemplateFolder + name);

    /// <summary>The open popups, oldest first.</summary>
    public IReadOnlyList<SceneObject> popUpHistory => openPopups.FindAll(popup => !popup.IsGone);

    /// <summary>The newest popup. Opening a popup of a lesson doesn't change it.</summary>
    public SceneObject? CurrentActivePopup { get => field.NullIfDestroyed(); private set; }

    public bool IsPopupActive => openPopups.Exists(popup => !popup.IsGone);
    public bool InLoadingScreen() => popUpHistory is [.., var newest] && newest.Name.Contains(RUDID_PanelManager.LoadingPromptName);

    public void SetParentToUGUI(SceneObject? child) => child?.SetParent(popups);

    /// <summary>Opens a popup. <paramref name="hidesScreen"/> hides the screen until no popup is open.</summary>
    public SceneObject? ActivatePopUp(string popUpName, bool hidesScreen = false)
    {
        var isLesson = FtueManager.self?.ISFtueActive == true;
        var isOpenAlready = isLesson
            ? popUpName == LessonBackgroundName && popUpHistory.Any(popup => popup.Name == LessonBackgroundName)
            : popUpName == PausePopupName && CurrentActivePopup?.Name == PausePopupName;
        if (isOpenAlready)
            return null;

        var lessonTemplate = isLesson ? Resources.Template(LessonFolder + popUpName) : null;
        if ((lessonTemplate ?? FindTemplate(popUpName)) is not { } template)
        {
            Game.Current.Log.Error($"There is no popup '{popUpName}'.");
            return null;
        }

        if (hidesScreen)
            SetActiveScreen(false);

        var opened = template.New(parent: lessonTemplate is null ? popups : lessons);
        openPopups.Add(opened);
        if (lessonTemplate != null)
            return opened;

        CurrentActivePopup?.Active = ISActivePrePopup;   // false: hides the previous popup
        ISActivePrePopup = false;
        CurrentActivePopup = opened;
        return opened;
    }

    /// <summary>Closes the oldest popup of this name, else the oldest whose name contains it; without a name, the newest.</summary>
    public void DeactivatePopUp(string popUpName = "") =>
        DeactivatePopUp(popUpName == "" ? popUpHistory.LastOrDefault() : FindPopup(popUpName));

    SceneObject? FindPopup(string name) =>
        popUpHistory.FirstOrDefault(popup => popup.Name == name) ?? popUpHistory.FirstOrDefault(popup => popup.Name.Contains(name));

    public void DeactivatePopUp(SceneObject? popup)
    {
        if (!IsPopupActive)
            return;

        popup?.Destroy();
        PersistentDataManager.PopUpObj = null;
        if (prevMission is { } mission)   // the mission chosen before a bonus mission
            PersistentDataManager.SetCurrentMission(mission.ToString());

        prevMission = null;
        ShowNewest();
    }

    public void DeactivateLoadingPopUp()
    {
        foreach (var popup in popUpHistory.Where(popup => popup.Get<GenricLoadingPopUp>() != null).ToArray())
            popup.Destroy();
    }

    void ShowNewest()
    {
        openPopups.RemoveAll(popup => popup.IsGone);
        if (!IsPopupActive)
            SetActiveScreen(true);

        CurrentActivePopup = openPopups.LastOrDefault();
        CurrentActivePopup?.Active = true;
    }

    /// <summary>Shows what a popup hid once it is gone, since some popups end by themselves.</summary>
    protected override void OnFrame()
    {
        if (openPopups.Exists(popup => popup.IsGone))
            ShowNewest();
    }
}
