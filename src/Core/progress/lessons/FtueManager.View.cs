namespace Kestrova;

/// <summary>How a step of a lesson is seen: its controls are lit, and somebody of the crew says why.</summary>
partial class FtueManager
{
    Spotlight? light { get => field.Live(); set; }
    Lesson<eFTUE_SAVE_STATE, eFTUE_STATE>? shown;
    List<Button> lit = [];
    SceneObject? screen;
    float unusableFor;

    /// <summary>The buttons that the player is to use in this step.</summary>
    public IReadOnlyList<Button> Lit => lit;

    /// <summary>A step is on screen.</summary>
    public bool ISFtueActive => light != null;

    /// <summary>A step is on screen, or the next one is being looked for.</summary>
    public bool IsTeaching => ISFtueActive || progression is { HasEnded: false };

    /// <summary>A step is on screen, or comes as soon as nothing stands in front.</summary>
    public bool HasLesson => ISFtueActive || (Step is { } step && step.when.All(IsConditionMet));

    /// <summary>The player is asked for their name.</summary>
    public bool IsProfile => shown?.step == eFTUE_STATE.Player_profileScreen;

    void SetCanVas(Lesson<eFTUE_SAVE_STATE, eFTUE_STATE> step, List<Button> controls)
    {
        shown = step;
        lit = controls;
        screen = Q_StateManager.activeScreen;
        unusableFor = 0;
        eCurrentFtuState = step.step;
        light = Spotlight.Aim(controls);
        var ownKey = controls.FirstOrDefault()?.Key;
        var speech = Speech.Show(light, Array.Find(Cast.All, speaker => speaker.Name == step.who) ?? Cast.All[0], step.text, step.plate, step.arrow,
            step.ends == "answer" ? Key.None : step.keys.FirstOrDefault(key => key != ownKey));
        if (step.ends == "answer")
            speech.Confirm("Label_GOT_IT", OnPress);
        else
            speech.Answer("Label_FtueSkip", Key.Escape, PersistentDataManager.SkipLessons);

        lit.ForEach(control => control.Clicked += OnPress);
        if (step.shownReport != "")
            Rudid4HVA.FTUEHVA(step.shownReport);
    }

    void RemoveComponent()
    {
        lit.ForEach(control => control.Clicked -= OnPress);
        light?.Owner.Destroy();
        light = null;
        shown = null;
        lit = [];
    }

    /// <summary>Runs after the control's own work. If that opened a popup instead of what the step is about, the step goes on.</summary>
    void OnPress()
    {
        if (shown is not { } step || step.ends == "launch" || (step.done != "" && !IsConditionMet(step.done)))
            return;

        End(step);
        ToFTUEProgression();
    }

    /// <summary>The back key ends a step that only tells something.</summary>
    public void GoBack()
    {
        if (light is { IsOpen: true } && shown?.ends == "answer")
            OnPress();
    }

    protected override void OnFrame()
    {
        if (light is null || Q_StateManager.self is not { IsPopupActive: false })
            return;

        unusableFor = CanBeUsed(lit, shown!) ? 0 : unusableFor + Time.RealDelta;
        if (Q_StateManager.activeScreen != screen || unusableFor > ControlTimeout)
            ToFTUEProgression();
        else if (light.IsOpen && lit is [{ Key: Key.None } control] && shown!.keys is [var key, ..] && Keys.TakePress(key))
            control.Click();
    }
}
