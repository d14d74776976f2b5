/*
 * Turns each frame's typed text and keys into edits of one line, and paints that line with its
 * caret or selection. Write hands the input to Insert, Remove, Move and the shortcuts; edits end
 * in Change, which sets Value, places the caret and calls Changed. The caret and the selection
 * flag belong together: while the line is selected, the caret stands at its end. Paint reads both,
 * so code that alters them must also ask for a repaint, as Move does.
 */
using SkiaSharp;

namespace Engine;

/// <summary>A line that the player writes.</summary>
public sealed class InputField : Control, ISized
{
    const float Inset = 20;
    const float RepeatDelay = 0.4f;

    /// <summary>
    /// Counts chars of Value, so a surrogate pair takes up two.
    /// </summary>
    int caret;
    /// <summary>
    /// Shared by the repeating keys; a new press of one of them sets it back to 0.
    /// </summary>
    float heldSeconds;

    /// <summary>The whole line is selected: what the player types replaces it.</summary>
    bool isSelected;

    /// <summary>A text that the game sets is selected; one that the player writes isn't.</summary>
    public string Value
    {
        get;
        set
        {
            value = Truncate(value ?? "", MaxLength);
            caret = value.Length;
            isSelected = true;
            // Repaints only if the text differs, though caret and selection are set either way.
            // Changed isn't called here, so its handler may set Value without calling itself.
            Set(ref field, value);
        }
    } = "";

    /// <summary>Shown while it is empty.</summary>
    public string Placeholder { get; set => Set(ref field, value); } = "";
    /// <summary>
    /// Applied when text is set or inserted; lowering it leaves the present text as it is.
    /// </summary>
    public int MaxLength = 200;

    /// <summary>Shows dots.</summary>
    public bool IsSecret { get; set => Set(ref field, value); }

    /// <summary>Which letters may be written; all when none is set.</summary>
    public Func<char, bool>? IsAllowed;

    /// <summary>Called after each change by the player.</summary>
    public Action<string>? Changed;

    /// <summary>Called on Enter.</summary>
    public Action<string>? Submitted;

    protected override bool ShowsFocus => false;

    /// <summary>
    /// One dot for each char, so the caret's index fits both this and Value.
    /// </summary>
    string ShownText => IsSecret ? new string('•', Value.Length) : Value;
    bool IsRightToLeft => Bidi.StartsRightToLeft(ShownText);

    static string Truncate(string text, int room)
    {
        if (text.Length <= room)
            return text;

        // The room is negative if MaxLength was lowered below the length of the text.
        if (room <= 0)
            return "";

        // A cut must not split a surrogate pair. With two letters, then an emoji, and a room of 3,
        // the third char is a high surrogate, so just the two letters stay.
        var length = char.IsHighSurrogate(text[room - 1]) ? room - 1 : room;
        return text[..length];
    }

    Vector2 ISized.Measure(float width) => new(360, 64);

    /// <summary>Handles what is typed in this frame, while the field has the focus.</summary>
    internal void Write(Input input)
    {
        var isControl = input.IsHeld(Key.Control);
        if (isControl || (input.WasJustReleased(Key.Control) && input.Text == ""))   // quick fingers do it all within a frame
            UseShortcuts(input);

        // Letters pressed together with Control are shortcuts and must not be written as well.
        if (!isControl)
            Insert(input.Text);

        if (TakeRepeat(input, Key.Backspace))
            Remove(Previous, caret);

        if (TakeRepeat(input, Key.Delete))
            Remove(caret, Following);

        // Read after the edits above, since they can turn the direction. In right-to-left text the
        // Right key leads towards the start of the line.
        var isRightToLeft = IsRightToLeft;
        if (TakeRepeat(input, isRightToLeft ? Key.Right : Key.Left))
            Move(isSelected ? 0 : Previous);

        if (TakeRepeat(input, isRightToLeft ? Key.Left : Key.Right))
            Move(Following);

        if (input.WasJustPressed(Key.Home))
            Move(0);

        if (input.WasJustPressed(Key.End))
            Move(Value.Length);

        // Comes last, so that Submitted gets what was typed in the same frame.
        if (input.WasJustPressed(Key.Enter))
            Submitted?.Invoke(Value);
    }

    void Insert(string text)
    {
        text = new string(text.Where(c => !char.IsControl(c) && IsAllowed?.Invoke(c) != false).ToArray());
        // A selected line counts as gone: its room is free and the text starts at 0. If no letter
        // passes the filter, line and selection stay.
        var (remaining, position) = isSelected ? ("", 0) : (Value, caret);
        text = Truncate(text, MaxLength - remaining.Length);
        if (text != "")
            Change(remaining.Insert(position, text), position + text.Length);
    }

    void Remove(int from, int to)
    {
        if (isSelected)
        {
            from = 0;
            to = Value.Length;
        }

        // At the ends of the line both are equal and nothing happens. In "abc" with the caret at
        // 2, Backspace passes 1 and 2, which leaves "ac" and the caret at 1.
        if (from < to)
            Change(Value.Remove(from, to - from), from);
    }

    /// <summary>Selects, copies or cuts the whole line; what is secret stays here.</summary>
    void UseShortcuts(Input input)
    {
        if (input.WasJustPressed(Key.A))
        {
            Move(Value.Length);
            isSelected = true;
        }

        if (input.WasJustPressed(Key.V))
            Insert(Screen.Clipboard);

        // Selecting and pasting work in a secret field too, but copying and cutting end here.
        if (IsSecret || (!input.WasJustPressed(Key.C) && !input.WasJustPressed(Key.X)))
            return;

        Screen.Clipboard = Value;
        if (input.WasJustPressed(Key.X))
            Change("", 0);
    }

    int Previous => caret > 1 && char.IsLowSurrogate(Value[caret - 1]) ? caret - 2 : Math.Max(0, caret - 1);
    int Following => caret < Value.Length && char.IsHighSurrogate(Value[caret]) ? Math.Min(Value.Length, caret + 2)
        : Math.Min(Value.Length, caret + 1);

    /// <summary>True in the frame in which a key is pressed, then in each frame once it has been held for <see cref="RepeatDelay"/> seconds.</summary>
    bool TakeRepeat(Input input, Key key)
    {
        if (input.WasJustPressed(key))
        {
            heldSeconds = 0;
            return true;
        }

        if (!input.IsHeld(key))
            return false;

        heldSeconds += Time.RealDelta;
        return heldSeconds > RepeatDelay;
    }

    void Move(int position)
    {
        caret = position;
        isSelected = false;
        Repaint();
    }

    void Change(string value, int position)
    {
        var before = Value;
        Value = value;
        // Must follow the setter, which selects the text and puts the caret at its end. The
        // minimum keeps the caret inside a text that the setter has shortened.
        Move(Math.Min(position, Value.Length));
        if (Value != before)
            Changed?.Invoke(Value);
    }

    protected internal override bool OnPointer(in PointerEvent pointerEvent)
    {
        if (pointerEvent.Kind == PointerEventKind.Press)
            Move(Value.Length);

        return base.OnPointer(pointerEvent);
    }

    protected internal override void Paint(Pen pen)
    {
        var bounds = pen.Bounds;
        pen.Box(bounds, Look.NearBlack.Alpha(0.85f));
        pen.Frame(bounds, IsFocused ? Look.Amber : Look.Mix(Look.Line, Look.SecondaryText, HoverShare));
        var room = bounds.Width - 2 * Inset;
        if (Value == "")
            pen.Text(Translate(Placeholder), pen.IsMirrored ? bounds.Width - Inset : Inset, bounds.MidY, Font.Label, Look.MutedText,
                pen.IsMirrored ? 1 : 0, room);

        var text = ShownText;
        var width = pen.Width(text, Font.Label);
        // If a field 360 wide leaves a room of 320 and 400 lie before the caret, left-to-right
        // text shifts by 80 and starts at -60, which brings the caret to the right inset.
        var widthBeforeCaret = pen.Width(text[..caret], Font.Label);
        // The end of a long line is seen, not its beginning.
        var shift = MathF.Max(0, widthBeforeCaret - room);
        var x = Inset - shift;
        var isRightToLeft = IsRightToLeft;
        if (pen.IsMirrored || isRightToLeft)
            x = bounds.Width - Inset - width + shift;

        pen.Canvas.Save();
        pen.Canvas.ClipRect(SKRect.Inflate(bounds, -Inset / 2, 0));
        if (IsFocused && isSelected && text != "")
            pen.Box(Pen.Rect(x - 3, bounds.MidY - 17, width + 6, 34), Look.Amber.Alpha(0.35f));

        pen.Text(text, x, bounds.MidY, Font.Label, Usable ? Look.PrimaryText : Look.MutedText);
        // An empty line shows the caret even when selected, as it has nothing to highlight.
        if (IsFocused && (!isSelected || text == ""))
        {
            var caretX = isRightToLeft ? x + width - widthBeforeCaret : x + widthBeforeCaret;
            if (!isRightToLeft && !pen.IsMirrored)
                caretX -= 3;

            pen.Box(Pen.Rect(caretX, bounds.MidY - 15, 2, 30), Look.Amber, 0);
        }

        pen.Canvas.Restore();
    }
}
