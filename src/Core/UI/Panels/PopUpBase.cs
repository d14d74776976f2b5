namespace Kestrova;

/// <summary>A small popup that closes with the back key.</summary>
public abstract class PopUpBase : Component
{
    public Button? m_CloseButton;

    /// <summary>True: the back key closes the popup, and doesn't reach the screens below. Set it to false when one of the popup's buttons has that key.</summary>
    public bool backInput = true;

    /// <summary>Whether the back key closes the popup at present. While false, the key does nothing.</summary>
    public bool IsBackPerform = true;

    /// <summary>What the back key answers.</summary>
    public string[] ExitParameter = [];

    protected override void OnStarted()
    {
        if (backInput)
            Owner.Add<BackKeyCapture>();

        m_CloseButton?.Clicked += () => OnExit();
    }

    protected override void OnFrame()
    {
        if (backInput && IsBackPerform && Keys.TakePress(Key.Escape))
            OnExit(ExitParameter);
    }

    /// <summary>Closes the popup; it's no handler. The parameters are the player's answer, none for a refusal.</summary>
    public virtual void OnExit(params string[] parameters)
    {
        Get<BackKeyCapture>()?.Release();
        RUDID_PanelManager.DeactivatePopUp(Owner);
    }
}
