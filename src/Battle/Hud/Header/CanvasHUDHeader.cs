/*
 * Runs the header through a mission: the clock, the score, the goals and the drone's gauges.
 * OnCreated builds the controls and then listens, and OnStarted fills in the goals and a score of
 * 0. From the mission's start the clock ticks each second and the goals each half second, until
 * OnMissionEnd shows the last state and cancels these calls. The armour, flares and alarm are read
 * on each frame instead.
 */
namespace Kestrova;

/// <summary>The frame of the HUD: what is asked, the clock and the score, the drone's armour and flares, and the switches of the view.</summary>
public sealed partial class CanvasHUDHeader : Component
{
    const float LowTimeLimit = 10;

    static readonly MenuAudioClipTypes lowTime = MenuAudioClipTypes.Low_TimeRunning;

    Text textTime = null!;
    Text textScore = null!;

    /// <summary>Seconds; null in missions without a time limit.</summary>
    float? timeLimit;
    bool isLowTime;

    static CanvasHUDMain? Hud => CanvasHUDMain.Instance;

    protected override void OnCreated()
    {
        Build();
        // The total is read from StatManagerScript here, whereas the next listener gets the new
        // value with its event.
        Listen(MessageManagerScript.IncStatEventList, (stat, _, _) =>
            OnScore(stat, StatManagerScript.GetStat(StatsKey.MissionScore)));
        Listen(MessageManagerScript.SetStatEventList, (stat, value, _) => OnScore(stat, value));
        Listen(MessageManagerScript.MissionTimeContrainedEventList, OnIsTimeContrained);
        Listen(MessageManagerScript.MissionStartEventList, OnMissionStart);
        Listen(MessageManagerScript.MissionEndEventList, OnMissionEnd);
        ListenToDrone();
    }

    protected override void OnStarted()
    {
        InitObjective();
        ShowScore(0);
        ShowViewSwitches();
    }

    protected override void OnFrame()
    {
        ShowArmour();
        ShowFlares();
        ShowDanger();
        // CanPause is tested first, so that Escape isn't taken while the game can't pause.
        if (Hud is { CanPause: true } && Keys.TakePress(Key.Escape))
            CanvasHUDMain.Pause();
    }

    void OnMissionStart()
    {
        InitChallenges();
        Every(1, UpdateTime);
        Every(0.5f, UpdateObjective);
    }

    void OnMissionEnd(MissionState endState)
    {
        // The last update may still start the looping sound, so the sound is stopped after it.
        UpdateTime();
        UpdateObjective();
        CancelCalls();
        AudioManagerScript.StopAudioClip(lowTime);
    }

    void OnIsTimeContrained(float goalTime)
    {
        timeLimit = goalTime;
        Rudid4HVA.MissionTime_Limit = goalTime;
        UpdateTime();
    }

    void UpdateTime()
    {
        // MissionTimeElapsed is the clock that all players of a match share.
        var time = PersistentDataManager.IsMatch ? MissionManagerScript.MissionTimeElapsed : MissionManagerScript.MissionTime;
        // Counts down with a limit and up without one: with a limit of 300 and 12.4 seconds
        // played, 287.6 is left and 288 is shown. Time past the limit stays at 0.
        var shownTime = timeLimit is { } limit ? limit - time : time;
        var seconds = Math.Max(0, (int)MathF.Round(shownTime));
        textTime.Value = StringOperations.ConvertToTimeString(seconds, 0);
        UpdateGoals(areTimed: true);
        var isLow = seconds <= LowTimeLimit;
        // Without the test for a limit, the first ten seconds of an untimed mission would count as
        // low. Comparing with isLowTime starts the sound and the pulse once, not at each tick.
        if (timeLimit != null && isLow != isLowTime)
            Warn(isLow);
    }

    /// <summary>Warns that time runs out, or ends the warning when the player gains time.</summary>
    void Warn(bool isLow)
    {
        isLowTime = isLow;
        textTime.Colour = isLow ? Look.Bad : Look.PrimaryText;
        if (isLow)
        {
            Pulse(textTime);
            AudioManagerScript.PlayAudioClipLooping(lowTime);
        }
        else
            AudioManagerScript.StopAudioClip(lowTime);
    }

    /// <summary>
    /// Other statistics arrive here too and are ignored. The cast drops any fraction of the score.
    /// </summary>
    void OnScore(string statistic, float score)
    {
        if (statistic == "MissionScore")
            ShowScore((int)score);
    }

    void ShowScore(int score) =>
        textScore.Value = LocalizationPlatform.FormatText("L_ingameScroe", Utility.FormatAmount(score));

    /// <summary>Pulses the text twice.</summary>
    static void Pulse(Text text) =>
        _ = new Tween(text.Owner, 0.15f, t => text.Owner.LocalScale = new(1 + 0.4f * t)) { Runs = 4, Yoyo = true, Curve = Ease.Linear };
}
