/*
 * Checks how posted key events become the state that Keys reports. Events go into game.Input and
 * show up in Keys as the game steps, so each test posts first, then steps, then asks.
 */
namespace Engine.Tests;

public class InputTests
{
    static readonly InputEvent press = InputEvent.Press(Key.Space);
    static readonly InputEvent release = InputEvent.Release(Key.Space);

    [Fact]
    public void Clicks_quicker_than_a_frame_are_spread_over_frames()
    {
        using var game = new Game();
        foreach (var inputEvent in new[] { press, release, press, release })
            game.Input.Post(inputEvent);

        var seen = "";
        // One frame more than there are events, so the last "-" shows that nothing is left over.
        // If all four events landed in one frame, the result would be "down ----".
        for (var frame = 0; frame < 5; frame++)
        {
            game.Step();
            seen += (Keys.WasJustPressed(Key.Space), Keys.WasJustReleased(Key.Space)) switch
            {
                (true, _) => "down ",
                (_, true) => "up ",
                _ => "-",
            };
        }

        Assert.Equal("down up down up -", seen);
    }

    [Fact]
    public void On_a_French_keyboard_the_keys_that_steer_lie_together_and_menus_go_by_letters()
    {
        using var game = new Game();
        game.Input.SetKeyboard(new Dictionary<Key, string> { [Key.W] = "Z" });
        var shown = new SceneObject("Hud").OverlayCanvas().KeyCap(Key.W);
        // The event carries both the letter, Z, and the place of the key, W. Play goes by the
        // place, an open menu by the letter.
        game.Input.Post(InputEvent.Press(Key.Z, physicalKey: Key.W));
        game.Step();
        Assert.Equal("Z", shown.Label);
        Assert.True(Keys.IsHeld(Key.W));
        Assert.False(Keys.IsHeld(Key.Z));

        var menu = new SceneObject("Menu").Screen();
        var shownInMenu = menu.KeyCap(Key.W);
        // No new event is posted: the key that is still down has to change from W to Z because the
        // menu opened.
        game.Run(0.1f);
        Assert.Equal("W", shownInMenu.Label);
        Assert.True(Keys.IsHeld(Key.Z));
        Assert.False(Keys.IsHeld(Key.W));

        game.Input.Post(InputEvent.Release(Key.Z, physicalKey: Key.W));
        game.Step();
        menu.Destroy();
        game.Run(0.1f);
        Assert.False(Keys.IsHeld(Key.W));
    }

    [Fact]
    public void Nothing_stays_held_when_the_window_loses_the_keyboard()
    {
        using var game = new Game();
        game.Input.Post(press);
        // Comes before any step, so the press is still waiting and must not take effect later.
        game.Input.ReleaseAll();
        game.Run(0.1f);
        Assert.False(Keys.IsHeld(Key.Space));
    }
}
