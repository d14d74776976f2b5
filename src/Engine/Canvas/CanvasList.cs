namespace Engine;

/// The flat part of the game: screens, popups, the HUD.
public sealed class CanvasList
{
    readonly Game game;
    readonly List<Canvas> all = [];
    readonly List<Action> toTell = [];
    readonly CanvasInput input;

    public readonly TextShaper Texts = new();
    public readonly SpriteList Sprites = new();
    bool changed;
    Vector2 window;

    internal CanvasList(Game game) => (this.game, input) = (game, new(game, this));

    /// Window pixels of one canvas unit.
    public float Scale => MathF.Min(game.Window.Width / 1920f, game.Window.Height / 1080f);

    /// The window in canvas units: at least 1920 x 1080.
    public Vector2 Size => new Vector2(game.Window.Width, game.Window.Height) / Scale;

    /// Code of the language shown ("en", "ar"): for the choice of glyphs, and the side on which reading begins.
    public string Language
    {
        get => Texts.Language;
        set
        {
            Texts.Language = value;
            WordsChanged();
        }
    }

    public bool IsMirrored => Language.Split('-')[0] is "ar" or "he" or "fa" or "ur";

    /// Turns the texts that views are built with into the player's language; null keeps the text.
    public Func<string, string?>? Translate { get; set { field = value; WordsChanged(); } }

    internal string Translated(string text) => Translate?.Invoke(text) ?? text;

    /// Shows all texts in the present language.
    public void WordsChanged()
    {
        foreach (var canvas in all)
            foreach (var text in canvas.Owner.GetAllBelow<IWords>(inactiveToo: true))
                text.Translate();
        LayoutChanged();
    }

    /// From back to front.
    internal IReadOnlyList<Canvas> All => all;
    internal Matrix3x2 Root => IsMirrored
        ? new(-Scale, 0, 0, Scale, game.Window.Width, 0)
        : Matrix3x2.CreateScale(Scale);

    public Control? Focused => input.Focused;
    public void Focus(Control? control) => input.Focused = control;

    /// Whether the pointer is over something solid, so that the battlefield must not react.
    public bool IsPointerTaken => input.IsOverCanvas;

    internal void Add(Canvas canvas)
    {
        all.Add(canvas);
        changed = true;
    }

    internal void Remove(Canvas canvas)
    {
        all.Remove(canvas);
        changed = true;
    }

    internal void Sort() => all.Sort((a, b) => (a.Layer, a.Order, Place(a)).CompareTo((b.Layer, b.Order, Place(b))));

    static string Place(Canvas canvas)
    {
        var place = "";
        for (var o = canvas.Owner; o != null; o = o.parent)
            place = (char)(1 + o.Index) + place;
        return place;
    }

    internal void LayoutChanged() => changed = true;

    internal void Tell(Action resized) => toTell.Add(resized);

    internal void HandleInput() => input.Handle();

    internal void Layout()
    {
        if (window != Size)
            (window, changed) = (Size, true);
        // What hears of its new size may change others: a few rounds, then the next frame goes on.
        for (var round = 0; changed && round < 4; round++)
            LayoutNow();
        Sprites.Collect(this, game.Window);
    }

    public void LayoutNow()
    {
        changed = false;
        Sort();
        foreach (var canvas in all)
            if (canvas.Owner.parent?.GetAbove<Rectangle>() is null && canvas.Get<Rectangle>() is { } rectangle)
            {
                Engine.Layout.Set(rectangle, Vector2.Zero, Size);
                Engine.Layout.Arrange(canvas.Owner, rectangle);
            }
        foreach (var resized in toTell.ToArray())
            game.Try(resized);
        toTell.Clear();
    }
}

/// Shows words that follow the player's language.
interface IWords
{
    void Translate();
}
