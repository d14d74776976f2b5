namespace Kestrova;

/// <summary>Covers the screen while the game waits for a server. The back key has to wait too.</summary>
[InitializedAtStart]
public sealed class GenricLoadingPopUp : Component
{
    static readonly Template wait = new(RUDID_PanelManager.TemplateFolder + "LoadingPleaseWait_UGUI", o => Build(o, "Label_PleaseWait"));
    static readonly Template waitForOthers = new(RUDID_PanelManager.TemplateFolder + "PVPLoadingPleaseWait_UGUI", o => Build(o, ""));

    Text message = null!;
    bool canLeave;

    static void Build(SceneObject o, string text)
    {
        o.Add<BackKeyCapture>();
        o.Add<GenricLoadingPopUp>().message = o.WaitingScreen(text);
    }

    protected override void OnFrame()
    {
        if (!canLeave && Keys.TakePress(Key.Escape))
            PersistentDataManager.ShowToastMethod();   // "Escape does nothing here"
    }

    /// <summary>Adds a button to leave, so that nobody has to wait for ever.</summary>
    public void AddLeaveButton(Action leave)
    {
        canLeave = true;
        var button = Owner.Button("Label_Leave", key: Key.Escape).Bottom(Look.Margin).Size(240, 64);
        button.NeverTakesFocusFirst = true;
        button.Clicked += leave;
    }

    public Text SetMessage(string msg)
    {
        message.Value = msg;
        return message;
    }
}
