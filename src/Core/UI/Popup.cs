namespace Kestrova;

/// <summary>A popup that is told what to show. Each open popup keeps its own input, so opening a second one leaves the first alone.</summary>
public sealed class Popup<TInput> where TInput : class
{
    sealed class Slot
    {
        public TInput? Next;
    }

    readonly PerGame<Slot> slot = new();
    readonly string name;
    readonly TInput? defaultInput;

    /// <summary><paramref name="build"/> gets what the popup shows. <paramref name="defaultInput"/> is shown while <see cref="Next"/> wasn't set.</summary>
    public Popup(string name, Action<SceneObject, TInput> build, TInput? defaultInput = null)
    {
        this.name = name;
        this.defaultInput = defaultInput;
        _ = new Template(RUDID_PanelManager.TemplateFolder + name, o => build(o, Next));
    }

    /// <summary>What the next popup shows. Set it before opening one by name.</summary>
    public TInput Next
    {
        get => slot.Value.Next ?? defaultInput ?? throw new InvalidOperationException($"Set Next before opening the popup '{name}'.");
        set => slot.Value.Next = value;
    }

    public SceneObject? Open(TInput input, bool hidesScreen = false)
    {
        Next = input;
        return RUDID_PanelManager.ActivatePopUp(name, hidesScreen);
    }
}
