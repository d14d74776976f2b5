using BattleLesson = Kestrova.LessonStep<Kestrova.eINGAME_FTUE_SAVE_STATE, Kestrova.eINGAME_STATE>;

namespace Kestrova;

/// <summary>
/// The lessons of one mission: each asks for one thing and ends when the player has done it. Steps that the player has already done are
/// skipped.
/// </summary>
public sealed partial class IngameFtueTutorial : Component
{
    /// <summary>Seconds after which the battle goes on although nobody has pressed the mark.</summary>
    const float NavigationTimeout = 5;

    /// <summary>What counts as learnt after the last step.</summary>
    public eINGAME_FTUE_SAVE_STATE SaveState;
    public List<BattleLesson> listFtueObj = [];

    /// <summary>The next step, not the one that is shown.</summary>
    public eINGAME_STATE currentState = eINGAME_STATE.Max;

    /// <summary>Seconds until the first step.</summary>
    public float WaitingTime = 3;

    readonly HashSet<eINGAME_STATE> doneSteps = [];

    /// <summary>The step that is shown now, not the previous one; None between steps.</summary>
    eINGAME_STATE _pre = eINGAME_STATE.None;

    eINGAMEFTUESTRAT_STATE FtueStartState = eINGAMEFTUESTRAT_STATE.None;

    static InGameFtueManager? LessonManager => InGameFtueManager.self;
    static MissionManagerScript? MissionManager => MissionManagerScript.Instance;

    bool IsLearnt => PersistentDataManager.AreLessonsSkipped || PersistentDataManager.IsInGameFTUETutorialStateFinished(SaveState);

    /// <summary>True for the mission of the first shot. The HUD then shows nothing but the aim.</summary>
    bool TeachesToFire => listFtueObj.Exists(step => step.step == eINGAME_STATE.First_Fire);

    protected override void OnCreated()
    {
        Listen(MessageManagerScript.OnIngameFtueStart, OnFtueStart);
        Listen(MessageManagerScript.OnIngameFtueReStart, ReStartFtue);
        Listen(MessageManagerScript.OnLessonsSkipped, Stop);
        Listen(MessageManagerScript.MissionEndEventList, _ => Stop());
        Listen(MessageManagerScript.OnFtueDragCompleted, () => OnDone(eINGAME_STATE.First_DragToAim));
        Listen(MessageManagerScript.PlayerFireWeaponEventList, OnTrigger);
        Listen(MessageManagerScript.OnFtueFireCompleted, () => OnDone(eINGAME_STATE.First_Fire));
        Listen(MessageManagerScript.OnUnitNavigationButtonClick, () => OnDone(eINGAME_STATE.Diamond_Navigation));
        Listen(MessageManagerScript.OnFtueRudidRotate, direction =>
        {
            if (direction != 0)
                OnDone(eINGAME_STATE.Camera_Controller);
        });
        Listen(MessageManagerScript.OnFtueWeaponOverHeat, OnOverHeat);
    }

    void OnFtueStart()
    {
        if (IsLearnt)
            return;

        FtueStartState = eINGAMEFTUESTRAT_STATE.START;
        CanvasHUDMain.Instance?.IsLimitedToFiring = TeachesToFire;
        StartTask(ToStartFtue());
    }

    /// <summary>Begins the wait for the first lesson anew after a pause.</summary>
    void ReStartFtue()
    {
        if (FtueStartState != eINGAMEFTUESTRAT_STATE.START)
            return;

        StopTask(nameof(ToStartFtue));
        StartTask(ToStartFtue());
    }

    Steps ToStartFtue()
    {
        yield return Seconds(WaitingTime);
        while (LessonManager is not { IsInGameFtueRunning: false } || MissionManagerScript.GetMissionState() != MissionState.InProgress
            || (currentState == eINGAME_STATE.Diamond_Navigation && MarkGrouping.NextEdgeMark is null))
            yield return NextFrame;

        FtueStartState = eINGAMEFTUESTRAT_STATE.END;   // the wait is over, and the lessons begin
        FtueProgression();
    }

    void OnDone(eINGAME_STATE state)
    {
        if (FtueStartState == eINGAMEFTUESTRAT_STATE.None)
            return;

        doneSteps.Add(state);
        if (_pre == state || listFtueObj.TrueForAll(step => doneSteps.Contains(step.step)))
            FtueProgression();
    }

    /// <summary>At the first shot, hides the lesson's sentence and shows the whole HUD.</summary>
    void OnTrigger()
    {
        if (FtueStartState == eINGAMEFTUESTRAT_STATE.None)
            return;

        CanvasHUDMain.Instance?.IsLimitedToFiring = false;
        if (_pre == eINGAME_STATE.First_Fire)
            LessonManager?.HideLessonPlate();
    }

    void OnOverHeat()
    {
        if (FtueStartState != eINGAMEFTUESTRAT_STATE.END)   // the lessons aren't running
            return;

        currentState = eINGAME_STATE.First_OverHeat;
        FtueProgression();
    }

    void StopDiamonNavigationFTUE() => OnDone(eINGAME_STATE.Diamond_Navigation);

    /// <summary>Goes on to the next step that the player hasn't done yet.</summary>
    void FtueProgression()
    {
        Release();
        BattleLesson? step;
        do
        {
            step = listFtueObj.Find(entry => entry.step == currentState);
            currentState = step?.next ?? eINGAME_STATE.Max;
        }
        while (step != null && doneSteps.Contains(step.step));

        if (step != null)
        {
            _pre = step.step;
            LessonManager?.Show(step);
            Hold();
            return;
        }

        PersistentDataManager.SetInGameFTUETutorialStateComplete(SaveState);
        Stop();
    }

    /// <summary>Lets everybody stand still where a step needs that. Firing is learnt in the battle, since nobody can be hurt while all stand still.</summary>
    void Hold()
    {
        if (_pre is eINGAME_STATE.First_DragToAim or eINGAME_STATE.Camera_Controller)
            MissionManager?.setFTUEState();   // freezes the battle

        if (_pre == eINGAME_STATE.Camera_Controller)
            MessageManagerScript.OnRudidRotateFtueEvent(isCircling: false);

        if (_pre != eINGAME_STATE.Diamond_Navigation)
            return;

        MissionManager?.setFTUEStateWithoutGesture();   // freezes the view, too
        After(NavigationTimeout, StopDiamonNavigationFTUE);
    }

    void Release()
    {
        if (MissionManagerScript.IsFrozen)
            MissionManager?.SetIngameState();

        if (_pre is eINGAME_STATE.Camera_Controller or eINGAME_STATE.Diamond_Navigation)
            MessageManagerScript.OnRudidRotateFtueEvent(isCircling: true);

        if (_pre != eINGAME_STATE.None)
            LessonManager?.Clear();

        _pre = eINGAME_STATE.None;
    }

    void Stop()
    {
        StopTasks();
        CancelCalls();
        Release();
        FtueStartState = eINGAMEFTUESTRAT_STATE.None;
        CanvasHUDMain.Instance?.IsLimitedToFiring = false;
    }
}
