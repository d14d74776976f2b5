/*
 * Drives a game by posting input events and then stepping frames so that they are handled.
 * Controls are found among the sprites of the canvases, and a name is turned into the middle of
 * its control in the window. The calls build on MoveTo, which spends a frame on bringing the
 * pointer there before a button goes down.
 */
namespace Engine;

/// Plays as a person does, through the input queue: for tests and automatic players. Each call takes a few frames.
public static class Hand
{
    /// A control in sight, by its name or path.
    public static Control FindControl(this Game game, string name)
    {
        game.Enter();
        var seen = "";
        foreach (ref readonly var sprite in game.Canvases.Sprites.All)
            if (sprite.Graphic is Control control)
            {
                // The first match wins if several controls share the name.
                if (IsNamed(control.Owner, name))
                    return control;
                seen += $" '{control.Owner.Name}'";
            }
        throw new InvalidOperationException($"No control '{name}' is in sight, but:{seen}");
    }

    static bool IsNamed(SceneObject? o, string path)
    {
        // Compares from the last name upwards: "Menu/Play" fits an object Play whose parent is
        // Menu, whatever stands above.
        foreach (var name in path.Split('/').Reverse())
        {
            if (o?.Name != name)
                return false;
            o = o.Parent;
        }
        return true;
    }

    public static void Click(this Game game, string name) => game.ClickAt(Middle(game.FindControl(name)));

    static Vector2 Middle(Control control) => control.Rect.ToWindow(control.Rect.Size / 2);

    public static void ClickAt(this Game game, Vector2 at)
    {
        game.MoveTo(at);
        game.Input.Post(InputEvent.Press(Key.MouseLeft));
        game.Input.Post(InputEvent.Release(Key.MouseLeft));
        game.Step();
        game.Step();
    }

    public static void MoveTo(this Game game, Vector2 at)
    {
        game.Input.Post(InputEvent.Move(at));
        game.Step();
    }

    public static void Hover(this Game game, string name) => game.MoveTo(Middle(game.FindControl(name)));

    public static void Press(this Game game, Key key)
    {
        game.Input.Post(InputEvent.Press(key));
        game.Input.Post(InputEvent.Release(key));
        game.Step();
        game.Step();
    }

    /// <summary>
    /// Reaches an InputField only while that has the focus, so click it first.
    /// </summary>
    public static void Type(this Game game, string text)
    {
        game.Input.Post(new(InputKind.Text, Text: text));
        game.Step();
    }

    /// Presses, moves over some frames, and lets go.
    public static void Drag(this Game game, Vector2 from, Vector2 to, int frames = 5)
    {
        game.MoveTo(from);
        game.Input.Post(InputEvent.Press(Key.MouseLeft));
        // With 5 frames the pointer goes by fifths and ends exactly on the goal. The press shares
        // a frame with the first of these moves.
        for (var i = 1; i <= frames; i++)
            game.MoveTo(Vector2.Lerp(from, to, i / (float)frames));
        game.Input.Post(InputEvent.Release(Key.MouseLeft));
        game.Step();
    }
}
