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

    /// 'build' is given what this one was asked.
    public Popup(string name, Action<SceneObject, TAsk> build)
    {
        this.name = name;
        _ = new Template(RUDID_PanelManager.Templates + name, o => build(o, slot.Value.Next!));
    }

    public SceneObject? Open(TAsk ask, bool hidesScreen = false)
    {
        slot.Value.Next = ask;
        return RUDID_PanelManager.ActivatePopUp(name, hidesScreen);
    }
}
