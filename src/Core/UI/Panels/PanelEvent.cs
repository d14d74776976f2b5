namespace Kestrova;

/// <summary>Nothing in the game uses this. Says what a button does: show or hide panels, or send a message.</summary>
public sealed class PanelEvent : Component
{
    public enum Type { ShowPanel, HidePanel, MoveToPanel, SendMessage }

    public Type eventType;
    public Panel? targetPanel;

    /// <summary>Gets the message. Without a target it goes to everybody.</summary>
    public SceneObject? messageTarget;
    public string message = "";

    /// <summary>The message's argument; empty for none.</summary>
    public string messageString = "";

    /// <summary>Seconds between the click and what it does.</summary>
    public float delay;

    /// <summary>Acts for as long as the button is held, instead of once at its end.</summary>
    public bool onDown;

    Panel? panel;

    protected override void OnStarted()
    {
        panel = Owner.GetAbove<Panel>();
        Get<Button>()!.Clicked += () =>
        {
            if (!onDown)
                ActLater();
        };
    }

    protected override void OnFrame()
    {
        if (onDown && Get<Button>()!.IsPressed)
            ActLater();
    }

    void ActLater()
    {
        if (panel?.transitioning == true || targetPanel?.transitioning == true)
            Game.Current.Log.Warn($"{eventType} {Owner.Name}: a panel is still on its way.");
        else
            After(delay, Act);
    }

    void Act()
    {
        switch (eventType)
        {
            case Type.ShowPanel:
                targetPanel?.Show();
                break;
            case Type.HidePanel:
                targetPanel?.Hide();
                break;
            case Type.MoveToPanel:
                panel?.Hide();
                targetPanel?.Show();
                break;
            default:
                SendEvent();
                break;
        }
    }

    void SendEvent()
    {
        var argument = messageString;
        if (messageTarget.NullIfDestroyed() is not { } target)
            MessageManagerScript.NamedEvent(message, argument);
        else if (argument == "")
            target.Send(message);
        else
            target.Send(message, argument);
    }
}
