namespace Engine;

/// <summary>Something that can be hovered, focused and pressed, with the mouse or the keyboard.</summary>
public abstract class Control : Graphic
{
    Brackets? brackets;
    bool wasKeyTaken;

    protected Control() => CatchesPointer = true;

    public Action? Clicked;

    /// <summary>Off: it looks disabled and can't be used.</summary>
    public bool Usable { get; set => Set(ref field, value); } = true;

    /// <summary>The key that clicks the control, and is shown on it.</summary>
    public Key Key { get; set => Set(ref field, value, resizes: true); }

    /// <summary>The key that works now. Enter doesn't while another control has the focus.</summary>
    public Key WorkingKey => Key == Key.Enter && Owner.game.Canvases.EnterTarget is { } other && other != this ? Key.None : Key;

    /// <summary>Gets the focus of a new screen instead of the main button.</summary>
    public bool TakesFocusFirst;

    /// <summary>For a way out: gets the focus only when the player moves there. Else a second Enter would leave what the first has opened.</summary>
    public bool NeverTakesFocusFirst;

    /// <summary>The object that the brackets of the focus surround, if it isn't the control's own: for a button, its card.</summary>
    public SceneObject? FocusArea;

    /// <summary>Explains the control after a moment's hovering, with its key.</summary>
    public string? Tip;

    /// <summary>A sentence below the tip.</summary>
    public string TipDetails = "";

    public bool IsHovered { get; internal set; }
    public bool IsPressed { get; internal set; }

    /// <summary>The control has the focus: white brackets stand around it.</summary>
    public bool IsFocused
    {
        get;
        internal set
        {
            field = value;
            Repaint();
            if (value)
                brackets ??= (FocusArea ?? Owner).Add<Brackets>(b =>
                {
                    b.Colour = Look.PrimaryText;
                    b.Length = 18;
                    b.Thickness = 3;
                    b.Distance = 7;
                });

            if (brackets.NullIfDestroyed() is { } mark)
                mark.On = value && ShowsFocus;
        }
    }

    protected virtual bool ShowsFocus => true;

    /// <summary>How far the picture has gone towards hovered and pressed, 0 to 1.</summary>
    protected float HoverShare { get; private set; }
    protected float PressShare { get; private set; }

    protected internal override void OnFrame()
    {
        var isKeyTaken = WorkingKey != Key;
        if (isKeyTaken != wasKeyTaken)
        {
            wasKeyTaken = isKeyTaken;
            Repaint();
        }

        var hover = IsHovered && Usable ? 1 : 0;
        var press = IsPressed && Usable ? 1 : 0;
        if (HoverShare == hover && PressShare == press)
            return;

        HoverShare = Glide(HoverShare, hover, Look.HoverTime);
        PressShare = Glide(PressShare, press, Look.PressTime);
        Repaint();
    }

    static float Glide(float from, float to, float time) =>
        to > from ? MathF.Min(to, from + Time.RealDelta / time) : MathF.Max(to, from - Time.RealDelta / time);

    protected internal override void OnDisabled()
    {
        IsHovered = false;
        IsPressed = false;
        HoverShare = 0;
        PressShare = 0;
    }

    /// <summary>Shows a state without the player, for guides and pictures.</summary>
    public void ShowState(bool hovered = false, bool pressed = false, bool focused = false)
    {
        IsHovered = hovered;
        IsPressed = pressed;
        IsFocused = focused;
    }

    /// <summary>Does what a player's click does.</summary>
    public void Click()
    {
        if (!IsOnAndActive)
            return;

        if (!Usable)
        {
            CanvasSignals.ClickedWhileDisabled.Raise(this);
            return;
        }

        CanvasSignals.Clicked.Raise(this);
        Owner.game.Canvases.NoteClick(this);
        OnClick();
        Clicked?.Invoke();
    }

    protected virtual void OnClick() { }

    /// <summary>True when the control itself uses this arrow key.</summary>
    protected internal virtual bool OnArrow(Vector2 direction) => false;

    protected internal override bool OnPointer(in PointerEvent pointerEvent)
    {
        switch (pointerEvent.Kind)
        {
            case PointerEventKind.Enter:
                IsHovered = true;
                if (Usable)
                    CanvasSignals.Hovered.Raise(this);

                return true;
            case PointerEventKind.Leave:
                IsHovered = false;
                return true;
            case PointerEventKind.Press:
                IsPressed = true;
                return true;
            case PointerEventKind.Release:
                IsPressed = false;
                return true;
            case PointerEventKind.Click:
                Click();
                return true;
            default:
                return false;
        }
    }
}
