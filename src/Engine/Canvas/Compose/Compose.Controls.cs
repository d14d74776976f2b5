namespace Engine;

public static partial class Compose
{
    public static Button Button(this SceneObject o, string label, string? icon = null,
        ButtonKind kind = ButtonKind.Normal, Key key = Key.None) =>
        New(o, label == "" ? icon ?? "Button" : label).Add<Button>(b =>
            {
                b.Label = label;
                b.Icon = icon;
                b.Kind = kind;
                b.Key = key;
            });

    /// <summary>A row of tabs. Its <see cref="RadioGroup"/> tells which one is chosen.</summary>
    public static SceneObject Tabs(this SceneObject o)
    {
        var tabs = o.Row(gap: 4).Named("Tabs");
        tabs.Add<RadioGroup>();
        return tabs;
    }

    public static Button Tab(this SceneObject tabs, string label, string? icon = null) =>
        tabs.Button(label, icon, ButtonKind.Tab);

    /// <summary>A clickable row, slot or card; its contents are added to its object.</summary>
    public static Button EmptyButton(this SceneObject o, string name, ButtonKind kind = ButtonKind.Row) =>
        New(o, name).Add<Button>(b => b.Kind = kind);

    public static Toggle Toggle(this SceneObject o, string name, bool isOn = false) =>
        New(o, name).Add<Toggle>(t => t.IsOn = isOn);

    public static Slider Slider(this SceneObject o, string name, float value = 0, float min = 0, float max = 1) =>
        New(o, name).Add<Slider>(s =>
        {
            s.Min = min;
            s.Max = max;
            s.Value = value;
        });

    public static InputField Input(this SceneObject o, string name, string hint = "") =>
        New(o, name).Add<InputField>(f => f.Placeholder = hint);
}
