namespace Kestrova;

/// <summary>A screen or a popup. It comes and goes with a motion, has a close button and may show a price.</summary>
public abstract partial class Q_Panel : Component
{
    /// <summary>What <see cref="ExitPanel"/> is given when the player agrees.</summary>
    public const string YesAnswer = "1";

    const string TurnOnAnimation = "TurnOnPanel";
    const string TurnOffAnimation = "TurnOffPanel";

    /// <summary>Raised when some popups close. Nothing listens: lessons watch the popups themselves.</summary>
    public static readonly Signal OnTutorialAction = new();

    /// <summary>The title in the menu's header, for screens.</summary>
    public string Title = "";

    public Button? m_CloseButton;

    /// <summary>Animators that have the animations "TurnOnPanel" and "TurnOffPanel".</summary>
    public readonly List<Q_Animator> panelAnimators = [];

    /// <summary>Seconds for which the panel is still seen after it was turned off.</summary>
    public float animationOutTime;

    public bool IsActive => Owner.ActiveInScene;

    protected override void OnCreated()
    {
        if (Get<Entrance>() != null)
            animationOutTime = MathF.Max(animationOutTime, Look.PanelOutTime);

        foreach (var animator in panelAnimators)
            if (animator.GetAnimationByName(TurnOffAnimation) is { } motion)
                animationOutTime = MathF.Max(animationOutTime, motion.duration + motion.delay);

        m_CloseButton?.Clicked += OnClose;
    }

    public virtual void TurnOnPanel()
    {
        CancelCall(DelayedTurnOffPanel);
        Owner.Active = true;
        panelAnimators.ForEach(a => a.Play(TurnOnAnimation, forcePlay: true));
    }

    public virtual void TurnOffPanel()
    {
        if (!IsActive)
            return;

        Get<Entrance>()?.Leave();
        panelAnimators.ForEach(a => a.Play(TurnOffAnimation, forcePlay: true));
        After(animationOutTime, DelayedTurnOffPanel);
    }

    void DelayedTurnOffPanel() => Owner.Active = false;

    /// <summary>Closes the panel with the player's answer: <see cref="YesAnswer"/>, or nothing for no.</summary>
    public virtual void ExitPanel(params string[] parameters) { }

    /// <summary>The panel still moves to what it wants to show.</summary>
    public virtual bool IsMoving => false;

    /// <summary>The screen is left.</summary>
    public virtual void OnExit() { }

    /// <summary>Handles the back button. False when the previous screen has to open, as usual.</summary>
    public virtual bool GoBack() => false;

    /// <summary>Closes this popup. It's no handler: it doesn't run when the popup closes in another way.</summary>
    public virtual void OnClose() => RUDID_PanelManager.DeactivatePopUp(Owner);

    /// <summary>Runs the panel manager's method of that name, or this panel's own.</summary>
    public void CallFunction(PanelFunctions function, params string[] parameters)
    {
        if (function < PanelFunctions.PANEL)
            RUDID_PanelManager.CallFunction(function, parameters);
        else if (InputManager.isActive)
            Call(function.ToString(), parameters);
    }

    public void SetCloseBtnState(bool flag) => m_CloseButton?.Owner.Active = flag;
}
