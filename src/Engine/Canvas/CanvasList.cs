namespace Engine;

/// <summary>The flat part of the game: screens, popups, the HUD.</summary>
public sealed class CanvasList
{
    readonly Game game;
    readonly List<Canvas> all = [];
    readonly List<Action> resizedCalls = [];
    readonly List<Rectangle> changedMarks = [];
    readonly CanvasPointer pointer;
    readonly CanvasKeys keys;
    readonly CanvasTips tips;
    readonly PressGuard guard;
    readonly Action collect;   // made once: a frame allocates nothing
    bool needsLayout;
    Vector2 lastSize;

    public readonly TextShaper TextShaper = new();
    public readonly SpriteList Sprites = new();

    internal CanvasList(Game game)
    {
        this.game = game;
        pointer = new(game, this);
        keys = new(game, this);
        tips = new(this);
        guard = new(game, this);
        collect = CollectSprites;
    }

    /// <summary>Window pixels of one canvas unit.</summary>
    public float Scale => MathF.Min(game.Window.Width / 1920f, game.Window.Height / 1080f);

    /// <summary>The window in canvas units: at least 1920 x 1080.</summary>
    public Vector2 Size => new Vector2(game.Window.Width, game.Window.Height) / Scale;

    /// <summary>Code of the player's language ("en", "ar", "zh-CN"). Arabic, Hebrew, Persian and Urdu mirror all screens.</summary>
    public string Language
    {
        get => TextShaper.Language;
        set
        {
            TextShaper.Language = value;
            IsMirrored = IsRightToLeft(value);
            RefreshTexts();
        }
    }

    internal static bool IsRightToLeft(string language) => language.Split('-')[0] is "ar" or "he" or "fa" or "ur";

    /// <summary>Screens are mirrored, as for right-to-left languages.</summary>
    public bool IsMirrored { get; private set; }

    /// <summary>Turns a key into the player's language; null for what is no key.</summary>
    public Func<string, string?>? Translate
    {
        get;
        set
        {
            field = value;
            RefreshTexts();
        }
    }

    internal string GetTranslatedText(string text) => text == "" ? "" : Translate?.Invoke(text) ?? text;

    /// <summary>Shows all texts anew.</summary>
    public void RefreshTexts()
    {
        foreach (var canvas in all)
            foreach (var graphic in canvas.Owner.GetAllBelow<Graphic>(inactiveToo: true))
                graphic.OnLanguageChanged();

        InvalidateLayout();
    }

    public Control? Focused => keys.Focused;
    public void Focus(Control? control) => keys.MoveTo(control);
    internal Control? EnterTarget => keys.EnterTarget;
    internal void SyncFocusWith(Control chosen) => keys.SyncFocusWith(chosen);

    /// <summary>The player writes into a field; the host then asks the system for text.</summary>
    public bool IsTyping => keys.IsTyping;

    /// <summary>Whether the pointer is over something that blocks it, so that the battlefield must not react.</summary>
    public bool IsPointerTaken => pointer.IsTaken;

    /// <summary>The graphic that the pointer would find at a point of the window.</summary>
    internal Graphic? FindGraphicAt(Vector2 windowPosition) => pointer.HitTest(windowPosition).Graphic;

    /// <summary>Turns canvas units into window pixels.</summary>
    internal Matrix3x2 CanvasToWindow => IsMirrored
        ? new(-Scale, 0, 0, Scale, game.Window.Width, 0)
        : Matrix3x2.CreateScale(Scale);

    /// <summary>From back to front.</summary>
    internal List<Canvas> All => all;

    internal void Add(Canvas canvas)
    {
        if (canvas.Number == 0)
        {
            NewestNumber++;
            canvas.Number = NewestNumber;
        }

        all.Add(canvas);
        InvalidateLayout();
    }

    internal void Remove(Canvas canvas) => all.Remove(canvas);

    /// <summary>The number of the newest canvas.</summary>
    internal int NewestNumber { get; private set; }

    internal bool TakesKeys => HasNewer(0);

    /// <summary>True when a canvas that takes keys is newer than the one with this number.</summary>
    internal bool HasNewer(int number)
    {
        foreach (var canvas in all)
            if (canvas.Number > number && canvas.TakesKeys)
                return true;

        return false;
    }

    internal Canvas? TopModal => all.FindLast(c => c.IsModal);

    /// <summary>The front popup that the player sees coming in, unlike a canvas that only covers those below.</summary>
    internal Canvas? TopPopup => all.FindLast(c => c.IsModal && c.Get<Entrance>() != null);

    /// <summary>True when a popup stands in front of the canvas.</summary>
    internal bool IsCovered(Canvas canvas) => TopModal is { } modal && all.IndexOf(canvas) < all.IndexOf(modal);

    /// <summary>Sorts by insertion, since canvases are nearly always in order already.</summary>
    void Sort()
    {
        for (var i = 1; i < all.Count; i++)
            for (var j = i; j > 0 && CanvasOrder.IsBehind(all[j], all[j - 1]); j--)
                (all[j], all[j - 1]) = (all[j - 1], all[j]);
    }

    /// <summary>Presses don't count at the moment.</summary>
    internal bool IgnoresPresses => guard.IsOn;

    /// <summary>A second Enter or click doesn't count at the moment.</summary>
    internal bool IgnoresRepeats => guard.IgnoresRepeats;

    /// <summary>Holds stray presses up for a moment if a popup has come or gone by itself.</summary>
    internal void GuardIfPopupChanged() => guard.ActivateIfPopupChanged();

    internal void NoteClick(Control control)
    {
        guard.NotePress();
        if (control is Button { CostIcon: not null })
            guard.Activate();
    }

    internal void HandleInput()
    {
        guard.FilterPresses();
        pointer.Handle();
        guard.FilterPresses();   // the mouse may have bought something in this very frame
        keys.Handle();
        tips.Follow(pointer.Over as Control, game.Input.IsHeld(Key.MouseLeft));
    }

    internal void InvalidateLayout() => needsLayout = true;

    /// <summary>Notes that the layout must be done anew. Marks over the open view change all the time, and move nothing around them.</summary>
    internal void InvalidateLayout(SceneObject changedObject)
    {
        for (var o = changedObject; !needsLayout && o != null; o = o.parentObject)
            if (o.Get<Rectangle>() is { FixedWindowPosition: not null, ParentRectangle: { } above } mark && above.Get<LayoutGroup>() is null)
            {
                changedMarks.Add(mark);
                return;
            }

        needsLayout = true;
    }

    internal void QueueResized(Action callback) => resizedCalls.Add(callback);

    internal void Layout()
    {
        if (lastSize != Size)
        {
            lastSize = Size;
            needsLayout = true;
        }

        // A callback for a new size may change other sizes: what four rounds don't settle waits for the next frame.
        for (var round = 0; (needsLayout || changedMarks.Count > 0) && round < 4; round++)
            if (needsLayout)
                LayoutNow();
            else
                LayoutMarks();
    }

    void LayoutMarks()
    {
        for (var i = 0; i < changedMarks.Count; i++)
            if (changedMarks[i] is { IsOnAndActive: true, ParentRectangle: { } above } mark)
                Engine.Layout.ArrangeAlone(mark, above.Size);

        changedMarks.Clear();
        RaiseResized();
    }

    void LayoutNow()
    {
        needsLayout = false;
        changedMarks.Clear();
        foreach (var canvas in all)
            if (canvas.Owner.parentObject?.GetAbove<Rectangle>() is null && canvas.Get<Rectangle>() is { } rectangle)
            {
                Engine.Layout.Set(rectangle, Vector2.Zero, Size);
                Engine.Layout.Arrange(canvas.Owner, rectangle);
            }

        RaiseResized();
    }

    void RaiseResized()
    {
        if (resizedCalls.Count == 0)
            return;

        var calls = resizedCalls.ToArray();
        resizedCalls.Clear();
        foreach (var call in calls)
            game.Try(call);
    }

    /// <summary>Collects what stands where, for the renderer and for the next clicks.</summary>
    internal void UpdateSprites()
    {
        Sort();
        if (game.Drawing.IsRenderingEnabled)
            CollectSprites();
        else
            Sprites.CollectLater(collect);
    }

    void CollectSprites() => Sprites.Collect(this, game.Window, game.FrameCount);
}
