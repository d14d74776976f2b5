using BattleLesson = Kestrova.LessonStep<Kestrova.eINGAME_FTUE_SAVE_STATE, Kestrova.eINGAME_STATE>;

namespace Kestrova;

/// <summary>Shows the lessons of a mission on its HUD, and gives hints when there is a reason for them.</summary>
public sealed partial class InGameFtueManager : Component
{
    /// <summary>Seconds for which a hint is shown.</summary>
    const float ReadingTime = 4;

    static readonly CurrentInstance<InGameFtueManager> instance = new();

    /// <summary>Null outside missions.</summary>
    public static InGameFtueManager? self => instance.Value;

    /// <summary>Seconds for which the player has to move the aim until that counts as learnt.</summary>
    public float FtueDragTime = 1;

    /// <summary>Hints that any mission can give. None of them stops the battle.</summary>
    readonly List<BattleLesson> listConditionalFtueObj = Lessons.Read().battle.FindAll(step => step.screen == "");

    BattleLesson? shownLesson;

    /// <summary>The newest hint. Each is given once a mission at most.</summary>
    eINGAME_FTUE_SAVE_STATE currentConditionalSaveState = eINGAME_FTUE_SAVE_STATE.NONE;

    /// <summary>The step that the player is asked for now.</summary>
    public eINGAME_STATE Step => shownLesson?.step ?? eINGAME_STATE.None;

    public bool IsInGameFtueRunning => shownLesson != null;
    bool IsRunningSceneFtue => shownLesson is { screen: not "" };

    protected override void OnCreated()
    {
        instance.Value = this;
        m_container = Owner.Box("Container").Fill();
        Listen(MessageManagerScript.OnInGameCondFtue, ToExcuteIngameConditionalFtue);
        Listen(MessageManagerScript.OnLessonsSkipped, AfterMissionComplete);   // hides what is shown at once
        Listen(MessageManagerScript.PlayerFiredCountermeasuresEventList, _ => LearnFlares());
    }

    protected override void OnFrame() => WatchForMissiles();

    /// <summary>Gives a hint. Called in every frame in which there is a reason for it.</summary>
    void ToExcuteIngameConditionalFtue(eINGAME_FTUE_SAVE_STATE hint)
    {
        if (hint == currentConditionalSaveState || hint is eINGAME_FTUE_SAVE_STATE.NONE or eINGAME_FTUE_SAVE_STATE.MAX
            || IsRunningSceneFtue || PersistentDataManager.AreLessonsSkipped
            || PersistentDataManager.IsInGameFTUETutorialStateFinished(hint))
            return;

        currentConditionalSaveState = hint;
        StartTask(ToIngameFtueProgression(hint));
    }

    Steps ToIngameFtueProgression(eINGAME_FTUE_SAVE_STATE hint)
    {
        foreach (var step in listConditionalFtueObj)
        {
            if (step.chapter != hint)
                continue;

            yield return Seconds(step.wait);
            while (IsInGameFtueRunning)
                yield return NextFrame;

            Show(step);
            yield return Seconds(ReadingTime);
            Clear();
        }

        PersistentDataManager.SetInGameFTUETutorialStateComplete(hint);
    }

    /// <summary>Hides the lessons during a pause. After it, a lesson that still waits for its moment begins to wait anew.</summary>
    public void EnableFtueContainer(bool show)
    {
        m_container.Active = show;
        if (show)
            MessageManagerScript.OnIngameFtueReStartEvent();
    }

    /// <summary>Stops all hints and hides the lesson that is shown, also in the middle of a mission.</summary>
    public void AfterMissionComplete()
    {
        StopTasks();
        if (isTeachingFlares)
            StopTeachingFlares();

        Clear();
    }
}
