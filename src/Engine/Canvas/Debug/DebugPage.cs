namespace Engine;

/// <summary>
/// A plain column for developers. Its owner writes the contents anew in each frame:
/// 
///     page.Draw = () =&gt;
///     {
///         page.Label($"{units} units");
///         if (page.Button("More"))
///             units++;
///         name = page.Field("Name", name);
///     };
/// </summary>
public sealed class DebugPage : Component
{
    readonly List<Graphic> shown = [];

    /// <summary>Buttons that were clicked, and fields that were edited, since the last frame.</summary>
    readonly HashSet<Control> usedControls = [];
    SceneObject column = null!;
    SceneObject row = null!;
    int next;
    bool isBeside;

    public Action? Draw;

    protected internal override void OnCreated()
    {
        column = Owner.List(4);
        row = column;
    }

    protected internal override void OnFrame()
    {
        next = 0;
        isBeside = false;
        Draw?.Invoke();
        Drop(next);
        usedControls.Clear();
    }

    /// <summary>The next thing stands beside the last one.</summary>
    public void ContinueRow() => isBeside = true;

    public void Label(string text) => Next<Text>(text, t => t.Wraps = true).Value = text;

    /// <summary>True in the frame after a click.</summary>
    public bool Button(string label)
    {
        var button = Next<Button>(label, b => b.Clicked += () => usedControls.Add(b));
        button.Label = label;
        return usedControls.Contains(button);
    }

    /// <summary>A text that can be edited.</summary>
    public string Field(string name, string value)
    {
        var field = Next<InputField>(name, f => f.Changed += _ => usedControls.Add(f));
        if (!usedControls.Contains(field))
            field.Value = value;

        return field.Value;
    }

    /// <summary>Returns what stood here in the last frame, or adds something new if the page has changed from here on.</summary>
    T Next<T>(string name, Action<T> set) where T : Graphic, new()
    {
        if (next < shown.Count && (shown[next] is not T || (shown[next] is Control && shown[next].Owner.Name != name)))
            Drop(next);

        if (next == shown.Count)
        {
            if (!isBeside)
                row = column.Row(8);

            shown.Add(row.Box(name).Add(set));
        }

        isBeside = false;
        var graphic = (T)shown[next];
        next++;
        return graphic;
    }

    void Drop(int start)
    {
        for (var i = shown.Count - 1; i >= start; i--)
        {
            var above = shown[i].Owner.Parent;
            shown[i].Owner.Destroy();
            if (above is { Children.Count: 0 })
                above.Destroy();
        }

        shown.RemoveRange(start, shown.Count - start);
    }
}
