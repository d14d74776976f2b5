namespace Kestrova;

/// <summary>A popup that is told what to show. Each open popup keeps its own input, so opening a second one leaves the first alone.</summary>
public sealed class Popup<TAsk> where TAsk : class
{
    sealed class Slot
    {
        public TAsk? Next;
    }

    readonly PerGame<Slot> slot = new();
    readonly string name;
    readonly TAsk? usual;

    /// <summary><paramref name="build"/> gets what the popup shows. <paramref name="usual"/> is shown while <see cref="Next"/> wasn't set.</summary>
    public Popup(string name, Action<SceneObject, TAsk> build, TAsk? usual = null)
    {
        this.name = name;
        this.usual = usual;
        _ = new Template(RUDID_PanelManager.TemplateFolder + name, o => build(o, Next));
    }

    /// <summary>What the next popup shows. Set it before opening one by name.</summary>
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
