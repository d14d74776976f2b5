namespace Engine;

/// <summary>
/// Plays as a person does, through the input queue: for tests and automatic players. Each call takes a few frames.
/// Controls are found by the name of their object, by a path ("Popup/Close") or by the words on them.
/// </summary>
public static class SimulatedInput
{
    /// <summary>Finds a control in sight. Of several, that is the one drawn last, which the player sees.</summary>
    public static Control FindControl(this Game game, string name) =>
        game.Controls().LastOrDefault(c => c.Owner.MatchesPath(name) || HasText(c, name)) ??
        throw new InvalidOperationException(
            $"No control '{name}' is in sight, but: {string.Join(", ", game.Controls().Select(c => $"'{c.Owner.Name}'"))}");

    public static bool HasControl(this Game game, string name) =>
        game.Controls().Any(c => c.Owner.MatchesPath(name) || HasText(c, name));

    /// <summary>All controls in sight, from back to front.</summary>
    public static List<Control> Controls(this Game game)
    {
        game.MakeCurrent();   // makes it the current game
        var found = new List<Control>();
        foreach (ref readonly var sprite in game.Canvases.Sprites.All)
            if (sprite.Graphic is Control { IsOnAndActive: true } control)
                found.Add(control);

        return found;
    }

    static bool HasText(Control control, string words) =>
        (control is Button button && control.Owner.game.Canvases.GetTranslatedText(button.Label) == words)
        || control.Owner.GetAllBelow<Text>().Any(t => t.ShownText == words);

    public static void Click(this Game game, string name) => game.ClickAt(game.ScrollTo(name));
    public static void Hover(this Game game, string name) => game.MoveTo(game.ScrollTo(name));

    /// <summary>The control's middle, after scrolling there. Throws when something covers it.</summary>
    static Vector2 ScrollTo(this Game game, string name)
    {
        var control = game.FindControl(name);
        if (control.Owner.GetAbove<ScrollView>() is { } list)
        {
            list.Reveal(control.Rect);
            game.RunUntil(() => !list.IsMoving, 3);
        }

        var middle = control.Rect.ToWindow(control.Rect.Size / 2);
        var top = game.Canvases.FindGraphicAt(middle);
        if (top?.Owner.GetAbove<Control>() != control)
            throw new InvalidOperationException($"'{name}' is covered by '{top?.Owner.Name ?? "a popup"}'.");

        return middle;
    }

    /// <summary>Waits as long as presses are ignored.</summary>
    static void WaitForPressGuard(this Game game)
    {
        game.MakeCurrent();   // makes it the current game
        game.Canvases.GuardIfPopupChanged();
        while (game.Canvases.IgnoresPresses || game.Canvases.IgnoresRepeats)
            game.Step();
    }

    public static void ClickAt(this Game game, Vector2 position)
    {
        game.WaitForPressGuard();
        game.MoveTo(position);
        game.Input.Post(InputEvent.Press(Key.MouseLeft));
        game.Input.Post(InputEvent.Release(Key.MouseLeft));
        game.Step();
        game.Step();
    }

    public static void MoveTo(this Game game, Vector2 position)
    {
        game.Input.Post(InputEvent.Move(position));
        game.Step();
    }

    public static void Press(this Game game, Key key)
    {
        game.WaitForPressGuard();
        game.Input.Post(InputEvent.Press(key));
        game.Input.Post(InputEvent.Release(key));
        game.Step();
        game.Step();
    }

    public static void Type(this Game game, string text)
    {
        game.Input.Post(new(InputKind.Text, Text: text));
        game.Step();
    }

    /// <summary>Presses, moves over some frames, and lets go.</summary>
    public static void Drag(this Game game, Vector2 from, Vector2 to, int frames = 5)
    {
        game.MoveTo(from);
        game.Input.Post(InputEvent.Press(Key.MouseLeft));
        for (var i = 1; i <= frames; i++)
            game.MoveTo(Vector2.Lerp(from, to, i / (float)frames));

        game.Input.Post(InputEvent.Release(Key.MouseLeft));
        game.Step();
    }
}
