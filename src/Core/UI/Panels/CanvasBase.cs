namespace Kestrova;

/// <summary>A part of a screen that is shown and hidden with a motion of its own.</summary>
public abstract class CanvasBase : Component
{
    public enum PanelTransition
    {
        /// <summary>At once.</summary>
        NULL,

        /// <summary>Moves between two places.</summary>
        TWEEN,

        /// <summary>Fades.</summary>
        ALPHA,

        /// <summary>Moves at once, but counts as shown or hidden only after a while.</summary>
        DELAY,
    }

    const float MoveDelay = 0.1f;

    public PanelTransition trans;

    /// <summary>Shown from the beginning.</summary>
    public bool autoEnable;

    // Places and alpha: "On" while the part is shown, "Off" while it is hidden.
    public Vector3 posOn;
    public Vector3 posOff;

    /// <summary>Seconds that the transition takes when the part is shown, not a wait before it.</summary>
    public float delayOn;

    /// <summary>Seconds that the transition takes when the part is hidden.</summary>
    public float delayOff;

    public float alphaOn;
    public float alphaOff;

    bool hasListeners;
    Tween? motion;

    public bool InTransition { get; private set; }
    public bool Active { get; private set; } = true;
    public bool Init { get; private set; }

    protected void FadeInWhenShown()
    {
        trans = PanelTransition.ALPHA;
        alphaOn = 1;
        delayOn = Look.PopupInTime;
    }

    protected virtual void RegisterListeners() { }
    protected virtual void UnRegisterListeners() { }
    protected virtual void InitializePanel() { }
    protected virtual void PrepareEnablePanel(bool instant) { }
    protected virtual void CompleteEnablePanel() { }
    protected virtual void PrepareDisablePanel(bool instant) { }
    protected virtual void CompleteDisablePanel() { }
    protected virtual void DestroyPanel() { }

    public void Initialize()
    {
        InitializePanel();
        if (autoEnable)
            Enable(instant: false);
        else
            Disable(instant: true);

        SetListening(true);
        Init = true;
    }

    void SetListening(bool isOn)
    {
        if (isOn == hasListeners)
            return;

        hasListeners = isOn;
        if (isOn)
            RegisterListeners();
        else
            UnRegisterListeners();
    }

    public void Enable(bool instant)
    {
        InTransition = true;
        Owner.Active = true;
        PrepareEnablePanel(instant);
        if (trans == PanelTransition.DELAY)
            Owner.LocalPosition = posOn;

        StartTransition(posOn, alphaOn, instant ? 0 : delayOn, trans == PanelTransition.TWEEN ? MoveDelay : 0, () =>
        {
            InTransition = false;
            CompleteEnablePanel();
            Active = true;
        });
    }

    public void Disable(bool instant)
    {
        InTransition = true;
        PrepareDisablePanel(instant);
        StartTransition(posOff, alphaOff, instant || !Active ? 0 : delayOff, 0, () =>
        {
            InTransition = false;
            CompleteDisablePanel();
            Owner.Active = false;
            Active = false;
        });
    }

    void StartTransition(Vector3 position, float alpha, float seconds, float delay, Action complete)
    {
        motion?.Kill();
        var group = Owner.GetOrAdd<CanvasGroup>();
        var fromPlace = Owner.LocalPosition;
        var fromAlpha = group.Alpha;
        if (trans == PanelTransition.NULL || seconds <= 0)
        {
            Move(1);
            complete();
            return;
        }

        motion = new(Owner, seconds, t => Move(trans == PanelTransition.DELAY && t < 1 ? 0 : t))
        {
            Delay = delay, RealTime = true, Completed = complete,
        };

        void Move(float t)
        {
            if (trans == PanelTransition.ALPHA)
                group.Alpha = fromAlpha + (alpha - fromAlpha) * t;
            else
                Owner.LocalPosition = Vector3.Lerp(fromPlace, position, t);
        }
    }

    protected override void OnDestroyed()
    {
        SetListening(false);
        DestroyPanel();
    }
}
