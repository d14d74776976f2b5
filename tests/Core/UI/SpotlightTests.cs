/*
 * Checks the spotlight that lights one control during a lesson, together with the speech shown
 * beside it. One test compares places in the window between two frames; the other tries keys and
 * clicks before, during and after the light and reads a log of what reacted.
 */
namespace Kestrova.Tests;

public class SpotlightTests
{
    [Fact]
    public void A_lesson_is_first_seen_where_it_stays()
    {
        using var game = new Game();
        var upgrade = new SceneObject("Screen").Screen().Button("Upgrade").At(300, 300);
        game.Step();
        Speech.Show(Spotlight.Create(upgrade), CrewMember.All[0], "Upgrade it.", PlateSide.Right, hasArrow: true, Key.U);
        game.Step();
        var places = FindPlaces();
        // A layout that needs a second frame to settle would make the speech jump, and the places
        // would differ.
        game.Step();
        Assert.Equal(places, FindPlaces());

        static Vector2[] FindPlaces() => [.. Scene.GetAll<Graphic>().SelectMany(part => new[] { part.Rect.ToWindow(default), part.Rect.ToWindow(part.Rect.Size) })];
    }

    [Fact]
    public void Only_what_is_lit_can_be_used_and_not_before_it_was_noticed()
    {
        using var game = new Game();
        var screen = new SceneObject("Screen").Screen();
        var clicks = "";
        Button Add(string name, Key key, ButtonKind kind = ButtonKind.Normal)
        {
            var button = screen.Button(name, key: key, kind: kind).At(300, 300 + 200 * screen.Children.Count);
            button.Clicked += () => clicks += name + " ";
            return button;
        }
        var upgrade = Add("Upgrade", Key.U);
        var start = Add("Start", Key.Enter, ButtonKind.Main);
        game.Step();
        game.Click("Start");
        var light = Spotlight.Create(upgrade);
        Speech.Show(light, CrewMember.All[0], "Upgrade it.", PlateSide.Right, hasArrow: true).AddPlainButton("Skip", Key.Escape, () => clicks += "Skip ");
        // Clicks go to a place in the window rather than to a named button, so whatever lies on
        // top there receives them.
        void TryAll()
        {
            foreach (var key in new[] { Key.Enter, Key.U, Key.Escape })
                game.Press(key);

            foreach (var button in new[] { start, upgrade })
                game.ClickAt(button.Rect.ToWindow(button.Rect.Size / 2));
        }
        game.Step();
        TryAll();
        Assert.Equal("Start ", clicks);
        game.Run(Spotlight.NoticeDuration);
        TryAll();
        // The second round adds U, Escape and the click on the lit button. Start reacts to neither
        // Enter nor its click.
        Assert.Equal("Start Upgrade Skip Upgrade ", clicks);

        light.Owner.Destroy();
        game.Step();
        TryAll();
        // The leading "Upgrade" belongs to the round before. Four entries follow it, with none for
        // Escape, so Skip went away with the light.
        Assert.EndsWith("Upgrade Start Upgrade Start Upgrade ", clicks);
        Assert.Empty(game.Errors);
    }
}
