using LessonStep = Kestrova.LessonStep<Kestrova.eFTUE_SAVE_STATE, Kestrova.eFTUE_STATE>;

namespace Kestrova;

/// <summary>
/// Leads a new player through the menu: chapter after chapter, one lit control at a time. The save knows the chapter that
/// runs and those that are done; a new menu begins the running one again.
/// </summary>
public sealed partial class FtueManager : Component
{
    /// <summary>Seconds to wait after a screen was opened.</summary>
    const float ScreenDelay = 0.1f;
    const float CheckInterval = 0.3f;

    /// <summary>Seconds until the lesson gives up a control that can't be used.</summary>
    const float ControlTimeout = 1;

    /// <summary>Checks in a row that must find the menu idle, since one popup may follow another.</summary>
    const int MinIdleChecks = 2;

    static readonly CurrentInstance<FtueManager> instance = new();

    readonly List<LessonStep> steps = Lessons.Read().menu;

    eFTUE_STATE eNextFtuState = eFTUE_STATE.NONE;

    /// <summary>The last step that was shown.</summary>
    eFTUE_STATE eCurrentFtuState = eFTUE_STATE.NONE;

    /// <summary>Looks for the next step.</summary>
    RunningTask? progression;

    /// <summary>Tells whether a condition of a step holds. The menu sets it, since it knows the screens.</summary>
    public Func<string, bool> IsConditionMet = _ => true;

    /// <summary>Null outside the menu.</summary>
    public static FtueManager? self => instance.Value;

    static PlayerData Progress => PersistentDataManager.playerData!;

    protected override void OnCreated()
    {
        instance.Value = this;
        BeginChapter();
        Listen(MessageManagerScript.OnFTUEProgression, ToFTUEProgression);
        Listen(MessageManagerScript.TutorialProgressionEventList, ToFTUEProgression);
        Listen(MessageManagerScript.OnLessonsSkipped, RemoveComponent);   // takes the step off the screen
    }

    /// <summary>Chooses the chapter that comes now, and goes to its first step.</summary>
    void BeginChapter()
    {
        DefineSelfState();
        OnInitializedState();
    }

    /// <summary>
    /// Chooses the chapter that the player's progress calls for: after the story's first mission, the one in which the crew asks for their name;
    /// once the second mission is open, the one about choosing a path.
    /// </summary>
    static void DefineSelfState()
    {
        if (!IsDone(eFTUE_SAVE_STATE.First_Living_Hell) || !PersistentDataManager.CheckMissionEventCompleted(nameof(Mission.Story_T1_M1)))
            return;

        if (!IsDone(eFTUE_SAVE_STATE.Path_Selection) && PersistentDataManager.CheckMissionEventUnlocked(nameof(Mission.Story_T1_M2)))
            Progress.FtueSaveState = eFTUE_SAVE_STATE.Path_Selection;
        else if (Chapter == eFTUE_SAVE_STATE.NONE && !IsDone(eFTUE_SAVE_STATE.Player_Profile))
            Progress.FtueSaveState = eFTUE_SAVE_STATE.Player_Profile;
    }

    /// <summary>The lessons have led to the story's first mission, which calls for help. It is offered until the player flies there.</summary>
    public static bool IsFirstStoryMissionOffered => Progress.FtueSaveState == eFTUE_SAVE_STATE.First_Living_Hell && IsDone(eFTUE_SAVE_STATE.First_Living_Hell);

    static bool IsDone(eFTUE_SAVE_STATE chapter) => PersistentDataManager.IsFTUETutorialStateFinished(chapter);

    /// <summary>Goes to the first step of the chapter that the save names.</summary>
    public void OnInitializedState()
    {
        if (PersistentDataManager.AreLessonsSkipped)
        {
            Array.Fill(Progress.FTUETutorialStateBool, true);
            Progress.FtueSaveState = eFTUE_SAVE_STATE.NONE;
            return;
        }

        eCurrentFtuState = eFTUE_STATE.NONE;
        eNextFtuState = Progress.FtueSaveState switch
        {
            eFTUE_SAVE_STATE.ImminentThreat => eFTUE_STATE.HOME1,
            eFTUE_SAVE_STATE.First_WeaponUpgrade or eFTUE_SAVE_STATE.First_Living_Hell => eFTUE_STATE.NONE,
            eFTUE_SAVE_STATE.Path_Selection => eFTUE_STATE.PATH_SELECT,
            eFTUE_SAVE_STATE.Tier_Unlock => eFTUE_STATE.TIER_UNLOCK1,
            eFTUE_SAVE_STATE.Player_Profile => eFTUE_STATE.Player_ProfileHud_MSG,
            _ => eNextFtuState,
        };
    }

    /// <summary>Looks for the next step, after a screen has opened or something in front of it is gone.</summary>
    void ToFTUEProgression()
    {
        RemoveComponent();
        StopTask(nameof(FTUEProgression));
        if (Chapter != eFTUE_SAVE_STATE.NONE)
            progression = StartTask(FTUEProgression());
    }

    /// <summary>The running chapter; NONE between chapters, and when lessons are skipped.</summary>
    static eFTUE_SAVE_STATE Chapter
    {
        get
        {
            var saved = Progress.FtueSaveState;
            var isOfMenu = saved is > eFTUE_SAVE_STATE.First_ImminentThreat and < eFTUE_SAVE_STATE.MAX;
            return isOfMenu && !IsDone(saved) && !PersistentDataManager.AreLessonsSkipped ? saved : eFTUE_SAVE_STATE.NONE;
        }
    }

    static bool IsMenuIdle => !PersistentDataManager.IsShowNotification && Prefs.GetInt(PersistentDataManager.PendingRankUpKey) != 1
        && Q_StateManager.self is { IsPopupActive: false, ActiveScreen.IsMoving: false };

    Steps FTUEProgression()
    {
        yield return Seconds(ScreenDelay);
        var idleChecks = 0;
        while (idleChecks < MinIdleChecks)
        {
            yield return Seconds(CheckInterval);
            idleChecks = IsMenuIdle ? idleChecks + 1 : 0;
        }

        ChooseFirstStep();
        while (NextStep is { } step)
        {
            if (step.ends == "now" || (step.done != "" && IsConditionMet(step.done)))
            {
                EndStep(step);
                continue;
            }

            if (!step.when.All(IsConditionMet))
            {
                eNextFtuState = step.next;
                continue;
            }

            var controls = Find(step);
            for (var waited = 0f; waited < ControlTimeout && !CanBeUsed(controls, step); waited += CheckInterval)
            {
                yield return Seconds(CheckInterval);
                controls = Find(step);
            }

            if (CanBeUsed(controls, step))
            {
                SetCanVas(step, controls);   // shows the step
                yield break;
            }

            eNextFtuState = step.next;   // without its controls, the step would lock the player in
        }
    }

    /// <summary>The next step, if it belongs to the open screen; else null. Steps never go back.</summary>
    LessonStep? NextStep => steps.Find(step => step.chapter == Chapter
        && step.screen == Q_StateManager.activeScreen?.Name && step.step == eNextFtuState && step.step >= eCurrentFtuState);

    /// <summary>Two chapters can begin on any screen, which decides their first step.</summary>
    void ChooseFirstStep()
    {
        if (eNextFtuState != eFTUE_STATE.NONE || Chapter is not (eFTUE_SAVE_STATE.First_WeaponUpgrade or eFTUE_SAVE_STATE.First_Living_Hell))
            return;

        eNextFtuState = Q_StateManager.activeScreen?.Name == RUDID_PanelManager.HomeScreenName ? eFTUE_STATE.HOME3 : eFTUE_STATE.GO_TO_MISSION_SELECTION;
    }

    static List<Button> Find(LessonStep step)
    {
        var screen = Q_StateManager.activeScreen;
        var header = Q_StateManager.self?.uiConstants;
        var all = new[] { screen, header }.OfType<SceneObject>()
            .SelectMany(o => o.GetAllBelow<Button>()).ToArray();
        return [.. step.light.Select(path => Array.Find(all, button => button.Owner.MatchesPath(path))).OfType<Button>()];
    }

    static bool CanBeUsed(List<Button> controls, LessonStep step) =>
        controls.Count == step.light.Length && controls.TrueForAll(control => control is { IsOnAndActive: true, Usable: true });

    /// <summary>Ends a step when what it asked for has happened.</summary>
    void EndStep(LessonStep step)
    {
        if (step.endReport != "")
            Rudid4HVA.FTUEHVA(step.endReport);

        eNextFtuState = step.next;
        if (step.step == eFTUE_STATE.STORYMODE_UPGRADE_WEAPON)
            FinishChapter(eFTUE_SAVE_STATE.First_Living_Hell, Progress.FtueSaveState);
        else if (step.step is eFTUE_STATE.PATH_SELECT or eFTUE_STATE.TIER_UNLOCK1 or eFTUE_STATE.Player_profileScreen)
        {
            FinishChapter(step.chapter, eFTUE_SAVE_STATE.NONE);
            BeginChapter();
        }
    }

    static void FinishChapter(eFTUE_SAVE_STATE chapter, eFTUE_SAVE_STATE next)
    {
        Progress.FtueSaveState = next;
        PersistentDataManager.SetFTUETutorialStateComplete(chapter);
    }

    /// <summary>Ends the lessons that lead to this mission, whichever screen starts it.</summary>
    public static void OnLaunch(string mission)
    {
        if (Chapter == eFTUE_SAVE_STATE.ImminentThreat)
        {
            Rudid4HVA.FTUEHVA("FTUE_Imminent_Threat_1_Start");
            FinishChapter(eFTUE_SAVE_STATE.ImminentThreat, eFTUE_SAVE_STATE.First_WeaponUpgrade);
        }

        if (Chapter == eFTUE_SAVE_STATE.First_WeaponUpgrade && mission is "Challenge_T1_C2" or "Challenge_T1_C3")
            Rudid4HVA.FTUEHVA($"FTUE_Imminent_Threat_{mission[^1]}_Start");

        if (Progress.FtueSaveState != eFTUE_SAVE_STATE.First_Living_Hell || mission != nameof(Mission.Story_T1_M1))
            return;

        Rudid4HVA.FTUEHVA("FTUE_Living_Hell_1_Start");
        FinishChapter(eFTUE_SAVE_STATE.First_Living_Hell, eFTUE_SAVE_STATE.NONE);
    }
}
