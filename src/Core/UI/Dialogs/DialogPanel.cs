namespace Kestrova;

/// <summary>A panel that asks something, and closes before its answer is heard.</summary>
public abstract class DialogPanel : Q_Panel
{
    public DialogInputs inputs = new();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (inputs.BackInput)
            Owner.Add<BackKeyHold>();
    }

    /// <summary>Closes the dialog. Any answer but <see cref="Q_Panel.YesAnswer"/> means no.</summary>
    public override void ExitPanel(params string[] parameters)
    {
        Get<BackKeyHold>()?.Release();
        if (inputs.IsSelfDestory)
            RUDID_PanelManager.DeactivatePopUp(Owner);

        (parameters is [YesAnswer, ..] ? inputs.Yes : inputs.No)?.Invoke();
    }
}
