namespace Engine;

/// A line that the player writes.
public sealed class InputField : Control, ISized
{
    public string Value
    {
        get;
        set
        {
            value = value.Length > MaxLength ? value[..MaxLength] : value;
            if (field == value)
                return;
            Set(ref field, value);
            Changed?.Invoke(value);
        }
    } = "";

    public string Hint { get; set => Set(ref field, value); } = "";
    public int MaxLength = 200;
    public bool IsSecret { get; set => Set(ref field, value); }

    public Action<string>? Changed, Submitted;

    public Vector2 Measure(float width) => new(360, 64);

    internal void Type(Input input)
    {
        Value += input.Text;
        if (input.TakePress(Engine.Key.Backspace) && Value.Length > 0)
            Value = Value[..^1];
        if (input.TakePress(Engine.Key.Enter))
            Submitted?.Invoke(Value);
    }

    protected internal override void Paint(Pen pen)
    {
        pen.Box(pen.Bounds, Look.Void.Alpha(.85f));
        pen.Frame(pen.Bounds, IsFocused ? Look.Amber : Look.Line);
        var text = IsSecret ? new string('•', Value.Length) : Value;
        pen.Text(text == "" ? Hint : text, 20, pen.Size.Y / 2 + 8, Font.Label, text == "" ? Look.Text3 : Look.Text);
    }
}
