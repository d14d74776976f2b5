namespace Engine;

/// <summary>
/// Brings the keyboard to the controls: arrows and Tab go from one to the next, Enter and Space click, and each control
/// answers to its own key.
/// </summary>
sealed class CanvasKeys(Game game, CanvasList canvases)
{
    static readonly (Key Key, Vector2 Direction)[] arrows =
        [(Key.Left, -Vector2.UnitX), (Key.Right, Vector2.UnitX), (Key.Up, -Vector2.UnitY), (Key.Down, Vector2.UnitY)];

    /// <summary>Units by which arrows scroll.</summary>
    const float ArrowScrollDistance = 90;

    /// <summary>Units, more than any list shows: <see cref="ScrollView.MoveBy"/> moves by what is seen at most.</summary>
    const float PageDistance = 10_000;

    readonly record struct Place(Control Control, Canvas Canvas, Vector2 TopLeft, Vector2 BottomRight)
    {
        public Vector2 Middle => (TopLeft + BottomRight) / 2;
    }

    readonly FocusMemory memory = new();

    /// <summary>The player moves with the keyboard, so something is always focused.</summary>
    bool isInUse;

    /// <summary>The newest canvas when the player last moved the focus. Until the next move, later canvases begin at their own first control.</summary>
    int newestCanvas;

    public Control? Focused
    {
        get => field.NullIfDestroyed() is { IsOnAndActive: true } control ? control : null;
        private set
        {
            if (field == value)
                return;

            if (field.NullIfDestroyed() is { } old)
                old.IsFocused = false;

            field = value;
            if (value is null)
                return;

            value.IsFocused = true;
            value.Owner.GetAbove<ScrollView>()?.Reveal((value.FocusArea ?? value.Owner).Get<Rectangle>()!);
        }
    }

    public bool IsTyping => Focused is InputField;

    /// <summary>The focused control, if Enter clicks it. Null if Enter goes to the control that has it as its own key.</summary>
    public Control? EnterTarget => Focused is Button { Clicked: null } or InputField ? null : Focused;

    /// <summary>Moves the focus to the button that is now chosen. That doesn't count as a move of the player: a screen that sets itself up does it, too.</summary>
    public void SyncFocusWith(Control chosen) => Focused = chosen;

    public void MoveTo(Control? control)
    {
        Focused = control;
        if (control != null)
            newestCanvas = canvases.NewestNumber;
    }

    public void Handle()
    {
        var input = game.Input;
        if (input.PointerMove != Vector2.Zero || input.WasJustPressed(Key.MouseLeft))
            isInUse = false;

        if (Focused is { } focused && canvases.IsCovered(focused.Owner.GetAbove<Canvas>()!))
            Focused = null;

        if (Focused is InputField field && input.WasJustPressed(Key.Escape) && field.Owner.GetAbove<Canvas>() is { IsModal: true })
            Click(input);   // the popup's own answer, not the field's
        else if (Focused is InputField writing && !input.WasJustPressed(Key.Tab))
            Write(writing, input);
        else if (!MoveFocus(input))
        {
            TurnPage(input);
            Click(input);
        }
    }

    void Write(InputField field, Input input)
    {
        var leaves = input.WasJustPressed(Key.Escape) || input.WasJustPressed(Key.Enter);
        game.Try(() => field.Write(input));
        if (leaves && Focused == field)
            Focused = null;

        if (input.WasJustPressed(Key.Escape))
            isInUse = false;   // otherwise, the field would get the focus back

        input.TakeKeyboard();
    }

    /// <summary>Moves the focus with the arrows and Tab. True if such a key was used, even if it only scrolled.</summary>
    bool MoveFocus(Input input)
    {
        var arrow = Vector2.Zero;
        foreach (var (key, direction) in arrows)
            if (input.WasJustPressed(key))
                arrow = direction;

        var tab = input.WasJustPressed(Key.Tab);
        var isMoving = tab || arrow != Vector2.Zero;
        var needsFocus = Focused is null ? isInUse && canvases.TakesKeys : canvases.HasNewer(newestCanvas);
        if (!isMoving && !needsFocus)
            return false;

        return MoveFocus(input, arrow, isMoving);
    }

    bool MoveFocus(Input input, Vector2 direction, bool isMoving)
    {
        var places = FindPlaces();
        var focused = Focused;
        var newPlaces = places.FindAll(p => p.Canvas.Number > newestCanvas);
        if (newPlaces.Count > 0 && !newPlaces.Exists(p => p.Control == focused))
            focused = null;

        var start = newPlaces.Count > 0 ? FindFirst(newPlaces) : FindReturned(places) ?? FindFirst(places);
        if (!isMoving)
        {
            // The main button of a new screen may come late.
            if (focused is null || newPlaces.Count > 0)
                Focused = isInUse ? start : null;

            return false;
        }

        if (places.Count == 0)
            return Scroll(direction * ArrowScrollDistance);

        isInUse = true;
        var focusedIndex = places.FindIndex(p => p.Control == focused);
        if (focusedIndex < 0)
            Focused = start ?? places[0].Control;
        else if (direction == Vector2.Zero)
            Focused = places[(focusedIndex + (input.IsHeld(Key.Shift) ? places.Count - 1 : 1)) % places.Count].Control;
        else if (!places[focusedIndex].Control.OnArrow(direction))
        {
            if (FindNext(places, places[focusedIndex], direction) is { } next)
                Focused = next;
            else
                Scroll(direction * ArrowScrollDistance);
        }

        newestCanvas = canvases.NewestNumber;
        if (places.Find(p => p.Control == Focused) is { Control: not null } place)
            memory.Keep(new(place.Canvas, place.Control, place.Control.Owner.Name, place.Middle, newestCanvas));

        foreach (var (key, _) in arrows)
            input.TakePress(key);

        input.TakePress(Key.Tab);
        return true;
    }

    void TurnPage(Input input)
    {
        if (input.WasJustPressed(Key.PageDown) && Scroll(new(0, PageDistance)))
            input.TakePress(Key.PageDown);

        if (input.WasJustPressed(Key.PageUp) && Scroll(new(0, -PageDistance)))
            input.TakePress(Key.PageUp);
    }

    /// <summary>Long texts have nothing to focus: the list itself moves, by a page at most.</summary>
    bool Scroll(Vector2 distance)
    {
        var sprites = canvases.Sprites.All;
        for (var i = sprites.Length - 1; i >= 0; i--)
            if (sprites[i].Graphic is ScrollView { IsOnAndActive: true, On: true } list && sprites[i].Canvas.TakesKeys
                && IsOpen(sprites[i]) && list.MoveBy(distance))
                return true;

        return false;
    }

    /// <summary>Finds all controls that can be reached, in the order of reading.</summary>
    List<Place> FindPlaces()
    {
        var places = new List<Place>();
        foreach (ref readonly var sprite in canvases.Sprites.All)
            if (sprite.Graphic is Control { Usable: true, CatchesPointer: true, IsOnAndActive: true } control && IsOpen(sprite)
                && sprite.Canvas.TakesKeys)
            {
                var bounds = Sprite.Bounds(sprite.Transform, sprite.Size);
                places.Add(new(control, sprite.Canvas, new(bounds.Left, bounds.Top), new(bounds.Right, bounds.Bottom)));
            }

        return places;
    }

    bool IsOpen(in Sprite sprite) => sprite is { IsUsable: true, ReceivesPointer: true }
        && !canvases.IsCovered(sprite.Canvas);

    static bool IsScrolledAway(in Sprite sprite) => sprite.Graphic.Owner.GetAbove<ScrollView>() != null
        && !sprite.Clip.IntersectsWith(Sprite.Bounds(sprite.Transform, sprite.Size));

    /// <summary>
    /// Finds the control where the player was before a popup came or a list was filled anew, or else the nearest to its place. Null if that
    /// control was hidden, as another panel has replaced it, or if there is no other that may get the focus.
    /// </summary>
    Control? FindReturned(List<Place> places)
    {
        if (memory.Last([.. places.Select(p => p.Canvas)]) is not { } last)
            return null;

        var isHidden = !last.Control.IsGone && !last.Control.IsOnAndActive;
        if (isHidden)
            return null;

        return places.Where(p => p.Canvas == last.Canvas)
            .Where(p => p.Control.Owner.Name == last.Name || !(Costs(p.Control) || p.Control.NeverTakesFocusFirst))
            .OrderBy(p => Vector2.Distance(p.Middle, last.At)).FirstOrDefault().Control;
    }

    /// <summary>
    /// Finds where the focus begins: never on a button that takes gold. Null if Enter already presses such a button, or if the first control is a
    /// way out.
    /// </summary>
    static Control? FindFirst(List<Place> places)
    {
        var main = places.Find(p => p.Control.TakesFocusFirst).Control
            ?? places.Find(p => p.Control is Button { Kind: ButtonKind.Main }).Control;
        if (main != null && !TakesGold(main))
            return main;

        if (main?.Key == Key.Enter)
            return null;

        var first = places.Find(p => !TakesGold(p.Control)).Control;
        return first is { NeverTakesFocusFirst: true } ? null : first;
    }

    static bool Costs(Control control) => control is Button { CostIcon: not null };
    static bool TakesGold(Control control) => control is Button { CostIcon: "gold" };

    /// <summary>Finds the nearest control in a direction. Those to the side count as farther away.</summary>
    static Control? FindNext(List<Place> places, Place from, Vector2 direction)
    {
        Control? best = null;
        var min = float.PositiveInfinity;
        foreach (var to in places)
        {
            var ahead = Vector2.Dot(to.Middle - from.Middle, direction);
            var gap = Vector2.Max(Vector2.Max(to.TopLeft - from.BottomRight, from.TopLeft - to.BottomRight), Vector2.Zero);
            var (along, aside) = direction.X != 0 ? (gap.X, gap.Y) : (gap.Y, gap.X);
            var distance = along + aside * 3 + ahead / 100;
            if (to.Control == from.Control || ahead <= 1 || (along == 0 && aside > 0) || distance >= min)
                continue;

            best = to.Control;
            min = distance;
        }

        return best;
    }

    /// <summary>Presses the focused control, or the one whose key was pressed.</summary>
    void Click(Input input)
    {
        if (EnterTarget is { } focused && (input.TakePress(Key.Enter) || input.TakePress(Key.Space)))
        {
            game.Try(focused.Click);
            return;
        }

        if (!input.HasAnyPress)
            return;

        var sprites = canvases.Sprites.All;
        for (var i = sprites.Length - 1; i >= 0; i--)
            if (sprites[i].Graphic is Control { Key: not Key.None, Usable: true, IsOnAndActive: true } control
                && IsOpen(sprites[i]) && !IsScrolledAway(sprites[i]) && input.TakePress(control.Key))
            {
                game.Try(control.Click);
                return;
            }
    }
}
