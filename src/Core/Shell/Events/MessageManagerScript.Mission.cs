using SkiaSharp;

namespace Kestrova;

public static partial class MessageManagerScript
{
    /// <summary>Tells the HUD the time limit, in seconds since the mission began. Some kills in live events change it.</summary>
    public static readonly Signal<float> MissionTimeContrainedEventList = new();
    /// <inheritdoc cref="MissionTimeContrainedEventList"/>
    public static void MissionIsTimeContrained(float timeLimit) => MissionTimeContrainedEventList.Raise(timeLimit);

    public static readonly Signal MissionStartEventList = new();
    public static void MissionStartEvent() => MissionStartEventList.Raise();

    /// <summary>Raised shortly before <see cref="MissionEndEventList"/>, while the mission's state isn't final yet. Nothing listens to it.</summary>
    public static readonly Signal<MissionState> MissionEndingEventList = new();
    public static void MissionEndingEvent(MissionState end) => MissionEndingEventList.Raise(end);

    public static readonly Signal<MissionState> MissionEndEventList = new();
    public static void MissionEndEvent(MissionState end) => MissionEndEventList.Raise(end);

    public static readonly Signal<bool> OnIntroSequenceStarted = new();
    public static void OnIntroSequnceStartedEvent(bool isStarted) => OnIntroSequenceStarted.Raise(isStarted);

    public static readonly Signal<bool> OnHUDVisibilityChange = new();
    public static void OnHUDVisibilityChangeEvent(bool isVisible) => OnHUDVisibilityChange.Raise(isVisible);

    /// <summary>Makes all units multiply their health by the mission's factor. Each does so only once.</summary>
    public static readonly Signal onApplyeHelathMultiplier = new();
    /// <inheritdoc cref="onApplyeHelathMultiplier"/>
    public static void ApplyeHelathMultiplier() => onApplyeHelathMultiplier.Raise();

    /// <summary>Tells of something that loses some missions, such as a shot. If this mission has a rule about it, all its rules are checked a second later.</summary>
    public static readonly Signal<LossCondition> onCheckWinLoseRule = new();
    /// <inheritdoc cref="onCheckWinLoseRule"/>
    public static void CheckWinLoseRule(LossCondition condition) => onCheckWinLoseRule.Raise(condition);

    /// <summary>Raised with false when a mission's results appear. Nothing is downloaded, and nothing listens.</summary>
    public static readonly Signal<bool> DownloaderTextList = new();
    /// <inheritdoc cref="DownloaderTextList"/>
    public static void ToggleDownloadText(bool active) => DownloaderTextList.Raise(active);

    /// <summary>Nothing in the game uses this.</summary>
    public static readonly Signal<bool, SKColor, bool> MissionUpdateIndicatorEventList = new();
    public static void UpdateMissionIndicatorEvent(bool recolour, SKColor colour, bool toggleVisible) =>
        MissionUpdateIndicatorEventList.Raise(recolour, colour, toggleVisible);

    /// <summary>Nothing in the game uses this. Raised when a mission's marker changes its colour.</summary>
    public static readonly Signal<bool, SKColor> ToggleMissionIndicatorColorEventList = new();
    public static void ToggleMissionIndicatorColorEvent(bool alert, SKColor colour) =>
        ToggleMissionIndicatorColorEventList.Raise(alert, colour);

    /// <summary>Nothing in the game uses this.</summary>
    public static readonly Signal<bool> MissionEnableIndicatorEventList = new();
    public static void EnableMissionIndicatorEvent(bool enable) => MissionEnableIndicatorEventList.Raise(enable);

    public static readonly Signal<List<string>, float, bool, float> HUDMessageEventList = new();
    public static void HUDMessageEvent(List<string> text, float duration, bool repeat, float repeatDelay) =>
        HUDMessageEventList.Raise(text, duration, repeat, repeatDelay);

    /// <summary>Nothing in the game uses this.</summary>
    public static readonly Signal HUDMessageFinishedEventList = new();
    public static void HUDMessageFinishedEvent() => HUDMessageFinishedEventList.Raise();

    /// <summary>Nothing listens, so the text never appears. Use <see cref="HUDMessageEventList"/> to show a text.</summary>
    public static readonly Signal<List<string>, float, bool, float> NarrativeMessageEventList = new();
    /// <inheritdoc cref="NarrativeMessageEventList"/>
    public static void NarrativeMessageEvent(List<string> text, float duration, bool repeat, float repeatDelay) =>
        NarrativeMessageEventList.Raise(text, duration, repeat, repeatDelay);

    public static readonly Signal<Vector3, string, SKColor> FloatingTextEventList = new();
    public static void FloatingTextEvent(Vector3 position, string text, SKColor colour) =>
        FloatingTextEventList.Raise(position, text, colour);

    public static readonly Signal<string> ShowMissonAlerrt = new();
    public static void ShowMissonAlerrtEvent(string textKey) => ShowMissonAlerrt.Raise(textKey);
}
