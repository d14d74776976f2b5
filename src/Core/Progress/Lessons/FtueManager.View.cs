using LessonStep = Kestrova.LessonStep<Kestrova.eFTUE_SAVE_STATE, Kestrova.eFTUE_STATE>;

namespace Kestrova;

/// <summary>How a step of a lesson is seen: its controls are lit, and somebody of the crew says why.</summary>
partial class FtueManager
{
    Spotlight? spotlight { get => field.NullIfDestroyed(); set; }
    LessonStep? shownStep;
    List<Button> litButtons = [];
    SceneObject? screen;
    float unusableSeconds;

    /// <summary>The buttons that the player is to use in this step.</summary>
    public IReadOnlyList<Button> LitButtons => litButtons;

    /// <summary>A step is on screen.</summary>
    public bool ISFtueActive => spotlight != null;

    /// <summary>A step is on screen, or the next one is being looked for.</summary>
    public bool IsTeaching => ISFtueActive || progression is { HasEnded: false };

    /// <summary>A step is on screen, or comes as soon as nothing stands in front.</summary>
    public bool HasLesson => ISFtueActive || (NextStep is { } step && step.when.All(IsConditionMet));

    /// <summary>The player is asked for their name.</summary>
    public bool IsProfile => shownStep?.step == eFTUE_STATE.Player_profileScreen;

    /// <summary>Shows a step of a lesson.</summary>
    void SetCanVas(LessonStep step, List<Button> controls)
    {
        shownStep = step;
        litButtons = controls;
        screen = Q_StateManager.activeScreen;
        unusableSeconds = 0;
        eCurrentFtuState = step.step;
        spotlight = Spotlight.Create(controls);
        var speaker = Array.Find(CrewMember.All, member => member.Name == step.who) ?? CrewMember.All[0];
        var controlKey = controls.FirstOrDefault()?.Key;
        var isEndedByAnswer = step.ends == "answer";
        var keyToShow = isEndedByAnswer ? Key.None : step.keys.FirstOrDefault(key => key != controlKey);
        var speech = Speech.Show(spotlight, speaker, step.text, step.plate, step.arrow, keyToShow);
        if (isEndedByAnswer)
            speech.AddConfirmButton("Label_GOT_IT", OnPress);
        else
            speech.AddPlainButton("Label_FtueSkip", Key.Escape, PersistentDataManager.SkipLessons);

        litButtons.ForEach(control => control.Clicked += OnPress);
        if (step.shownReport != "")
            Rudid4HVA.FTUEHVA(step.shownReport);
    }

    /// <summary>Takes the step off the screen.</summary>
    void RemoveComponent()
    {
        litButtons.ForEach(control => control.Clicked -= OnPress);
        spotlight?.Owner.Destroy();
        spotlight = null;
        shownStep = null;
        litButtons = [];
    }

    /// <summary>Runs after the control's own action. Ends the step, unless that action only opened a popup and the step's goal is still to be reached.</summary>
    void OnPress()
    {
        if (shownStep is not { } step || step.ends == "launch" || (step.done != "" && !IsConditionMet(step.done)))
            return;

        EndStep(step);
        ToFTUEProgression();   // looks for the next step
    }

    /// <summary>The back key ends a step that only tells something.</summary>
    public void GoBack()
    {
        if (spotlight is { IsOpen: true } && shownStep?.ends == "answer")
            OnPress();
    }

    protected override void OnFrame()
    {
        if (spotlight is null || Q_StateManager.self is not { IsPopupActive: false })
            return;

        unusableSeconds = CanBeUsed(litButtons, shownStep!) ? 0 : unusableSeconds + Time.RealDelta;
        if (Q_StateManager.activeScreen != screen || unusableSeconds > ControlTimeout)
            ToFTUEProgression();
        else if (spotlight.IsOpen)
            ClickByKey();
    }

    /// <summary>Lets the step's key click its control, if that has no key of its own.</summary>
    void ClickByKey()
    {
        if (litButtons.Count != 1 || litButtons[0].Key != Key.None || shownStep!.keys.Length == 0)
            return;

        var isPressed = Keys.TakePress(shownStep.keys[0]);
        if (isPressed)
            litButtons[0].Click();
    }
}
