namespace Kestrova;

/// <summary>Covers the screen while the game waits for a server. The back key has to wait too.</summary>
[Templates]
public sealed class GenricLoadingPopUp : Component
{
    static readonly Template wait = new(RUDID_PanelManager.Templates + "LoadingPleaseWait_UGUI", o => Build(o, "Label_PleaseWait"));
    static readonly Template waitForOthers = new(RUDID_PanelManager.Templates + "PVPLoadingPleaseWait_UGUI", o => Build(o, ""));

    Text message = null!;
    bool canLeave;

    static void Build(SceneObject o, string text)
    {
        o.Add<BackKeyHold>();
        o.Add<GenricLoadingPopUp>().message = o.Wait(text);
    }

    protected override void OnFrame()
    {
        if (!canLeave && Keys.Take(Key.Escape))
            PersistentDataManager.ShowToastMethod();
    }

    /// <summary>Adds a button to leave, so that nobody has to wait for ever.</summary>
    public void Offer(Action leave)
    {
        canLeave = true;
        Owner.Button("Label_Leave", key: Key.Escape).Bottom(Look.Margin).Size(240, 64).Clicked += leave;
    }

    public Text SetMessage(string msg)
    {
        message.Value = msg;
        return message;
    }
}
