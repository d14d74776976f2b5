namespace Kestrova;

/// <summary>The one HUD of a mission: what its panels have in common.</summary>
public sealed partial class CanvasHUDMain : Q_Panel
{
    public const string Name = "CanvasHUDMain";

    const float IntroAlpha = 0.05f;
    const float FadeTime = 0.5f;
    const float BackKeyDelay = 1.5f;
    const float MinAlertTop = 176;
    const float AlertGap = 16;

    static readonly CurrentInstance<CanvasHUDMain> instance = new();

    /// <summary>Null outside missions.</summary>
    public static CanvasHUDMain? Instance => instance.Value;

    /// <summary>The camera that the player looks through.</summary>
    public static Camera? PlayerCamera => PlayerRudidControllerScript.Instance?.m_CameraRef?.Get<Camera>();

    CanvasGroup group = null!;

    /// <summary>Holds the messages. They stay visible when the panels fade for the mission's last camera shot.</summary>
    SceneObject messagePanel = null!;
    Callout missionAlert = null!;
    Callout radio = null!;
    GameSoundScript m_ZombieGrowls = null!;
    bool missionEnd;
    AreaWithoutMarks[] areasWithoutMarks = [];
    SceneObject[] partsHiddenUntilFirstShot = [];

    /// <summary>The layer of the HUD that holds aids for aiming.</summary>
    public SceneObject reticleBase { get; private set; } = null!;

    /// <summary>The layer of the HUD that holds the marks of units.</summary>
    public SceneObject unitBase { get; private set; } = null!;
    public CanvasHUDNotifications canvasNotif { get; private set; } = null!;
    public CanvasHUDControls canvasControls { get; private set; } = null!;
    public CanvasHUDEnd canvasEnd { get; private set; } = null!;

    /// <summary>The marks of all units that live.</summary>
    public readonly List<UIUnitIdentScript> Marks = [];

    public bool IsGamePause { get; private set; }
    public bool IsIntro { get; private set; }

    /// <summary>True while a new player takes the first shot: only the aim and the marks are shown, and the keys of all else do nothing.</summary>
    public bool IsLimitedToFiring
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            foreach (var part in partsHiddenUntilFirstShot)
            {
                part.Active = !value;
                if (!value)
                    Motion.FadeIn(part);
            }
        }
    }

    /// <summary>False during the intro, in a pause, and once the mission has ended.</summary>
    public bool CanPause => !IsIntro && !IsGamePause && !missionEnd;

    protected override void OnCreated()
    {
        base.OnCreated();
        instance.Value = this;
        PersistentDataManager.RudidReviveCount = 0;
        PlayGameMusic();
        Listen(MessageManagerScript.MissionEndEventList, OnMissionEnd);
        Listen(MessageManagerScript.PauseGameEventList, OnPauseGame);
        Listen(MessageManagerScript.UnPauseGameEventList, OnUnPauseGame);
        Listen(MessageManagerScript.OnIntroSequenceStarted, OnIntroSequenceStarted);
        Listen(MessageManagerScript.OnHUDVisibilityChange, OnHUDVisibilityChange);
        ListenForMessages();
        Listen(MissionVOScript.OnSubtitle, ShowRadio);
    }

    protected override void OnStarted()
    {
        HVProgressBar.HideProgressBar();
        UpdateAreasWithoutMarks();
        After(BackKeyDelay, AllowBackKey);
    }

    /// <summary>Finds the plates for which marks step aside. Call it when there is a new one.</summary>
    public void UpdateAreasWithoutMarks() => areasWithoutMarks = [.. Owner.GetAllBelow<AreaWithoutMarks>(inactiveToo: true)];

    /// <summary>Finds a plate or a button by its path.</summary>
    public SceneObject? FindPart(string path) => group.Owner.Find(path);

    void AllowBackKey() => BackButtonHandler.BackButtonEnabled = true;

    public static void PlayGameMusic() => AudioManagerScript.PlayBattleMusic();

    public void PlayGrowlsSound() => m_ZombieGrowls.PlayGrowlsSound();

    /// <summary>Moves a point of the window out from under the plates.</summary>
    public Vector2 GetUncoveredPoint(Vector2 point) => AreaWithoutMarks.FindFreePoint(point, areasWithoutMarks);

    /// <summary>Whether a plate would hide this point of the window. Each mark asks in each frame.</summary>
    public bool IsCovered(Vector2 point)
    {
        foreach (var area in areasWithoutMarks)
            if (area.Hides(point))
                return true;

        return false;
    }

    /// <summary>Goes back to the menu at once. Called by its name.</summary>
    void QuitGame() => Scene.Load("loading");

    void OnIntroSequenceStarted(bool isStarted)
    {
        IsIntro = isStarted;
        group.Alpha = isStarted ? IntroAlpha : 1;
        group.Usable = !isStarted;
        group.ReceivesPointer = !isStarted;
    }

    void OnHUDVisibilityChange(bool isOn)
    {
        StopTask(nameof(alphaFade));
        StartTask(alphaFade(isOn ? 1 : 0));
    }

    Steps alphaFade(float alpha)
    {
        if (IsIntro)
            yield break;

        for (var elapsed = Time.Delta; group.Alpha != alpha; elapsed += Time.Delta)
        {
            group.Alpha += (alpha - group.Alpha) * Math.Min(1, elapsed / FadeTime);
            yield return NextFrame;
        }
    }

    void OnPauseGame()
    {
        IsGamePause = true;
        messagePanel.Active = false;
        if (!IsIntro)
            group.Alpha = 0;

        canvasControls.OnButton_ToggleRudidMove(-1);   // releases the held button
        InGameFtueManager.self?.EnableFtueContainer(false);
    }

    void OnUnPauseGame()
    {
        IsGamePause = false;
        messagePanel.Active = true;
        if (!IsIntro)
            group.Alpha = 1;

        InGameFtueManager.self?.EnableFtueContainer(true);
    }

    void OnMissionEnd(MissionState endState)
    {
        reticleBase.Active = false;
        group.Usable = false;
        missionEnd = true;
        ClearMessages();
    }

    /// <summary>True in a match: the others don't wait for a player who looks away.</summary>
    static bool RunsInBackground => PersistentDataManager.IsMatch;

    protected override void OnProgramPaused(bool paused) => PauseInBackground(paused);
    protected override void OnFocus(bool focused) => PauseInBackground(!focused);

    /// <summary>Pauses the game when the player turns to another window. A fallen drone has paused it already, with a question of its own.</summary>
    void PauseInBackground(bool isInBackground)
    {
        if (isInBackground && !missionEnd && !HealthScript.rudidDead && !IsGamePause && !RunsInBackground)
            Pause();
    }

    public static void Pause()
    {
        MessageManagerScript.PauseGameEvent();
        RUDID_PanelManager.ActivatePopUp(CanvasPopupPause.Name);
    }

    /// <summary>Shows a line of the radio. Lessons stand in the same place, and go first.</summary>
    void ShowRadio(string words, float seconds)
    {
        if (InGameFtueManager.self is not { IsInGameFtueRunning: true })
            radio.Show(words, Look.PrimaryText, seconds);
    }

    public void HideRadio() => radio.Hide();
}
