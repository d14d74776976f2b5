namespace Kestrova;

/// <summary>A panel that asks something, and closes before its answer is heard.</summary>
public abstract class DialogPanel : Q_Panel
{
    public DialogOptions options = new();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (options.BackKeyAnswers)
            Owner.Add<BackKeyCapture>();
    }

    /// <summary>Closes the dialog with an answer, and runs the action for it.</summary>
    public override void ExitPanel(params string[] parameters)
    {
        Get<BackKeyCapture>()?.Release();
        if (options.IsSelfDestory)
            RUDID_PanelManager.DeactivatePopUp(Owner);

        (parameters is [YesAnswer, ..] ? options.Yes : options.No)?.Invoke();
    }
}
