namespace Kestrova;

/// A popup that answers a question. Each one that is open keeps its own, so a second leaves the first alone.
public sealed class Popup<TAsk> where TAsk : class
{
    sealed class Slot
    {
        public TAsk? Next;
    }

    readonly PerGame<Slot> slot = new();
    readonly string name;
    readonly TAsk? usual;

    /// 'build' is given what this one was asked; 'usual' is for one that nobody has asked anything yet.
    public Popup(string name, Action<SceneObject, TAsk> build, TAsk? usual = null)
    {
        (this.name, this.usual) = (name, usual);
        _ = new Template(RUDID_PanelManager.Templates + name, o => build(o, Next));
    }

    /// For those that are opened by their name: what the next ones are asked.
    public TAsk Next
    {
        get => slot.Value.Next ?? usual ?? throw new InvalidOperationException($"Nobody has said what '{name}' is about.");
        set => slot.Value.Next = value;
    }

    public SceneObject? Open(TAsk ask, bool hidesScreen = false)
    {
        Next = ask;
        return RUDID_PanelManager.ActivatePopUp(name, hidesScreen);
    }
}
