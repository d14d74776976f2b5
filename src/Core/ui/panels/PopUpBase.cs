namespace Kestrova;

/// A small popup that closes with the back key.
public abstract class PopUpBase : Component
{
    public Button? m_CloseButton;

    /// The back key closes it instead of reaching the screens below.
    public bool backInput = true;

    /// False: the back key does nothing for now.
    public bool IsBackPerform = true;

    /// What the back key answers.
    public string[] ExitParameter = [];

    protected override void OnStarted()
    {
        if (backInput)
            Owner.Add<BackKeyHold>();
        m_CloseButton?.Clicked += () => OnExit();
    }

    protected override void OnFrame()
    {
        if (backInput && IsBackPerform && Keys.Take(Key.Escape))
            OnExit(ExitParameter);
    }

    public virtual void OnExit(params string[] parameters)
    {
        Get<BackKeyHold>()?.Release();
        RUDID_PanelManager.DeactivatePopUp(Owner);
    }
}
