/*
 * Checks small effects of the interface: disabled and pressed buttons, an endless band of
 * pictures, unloading of pictures, stored tweens, events and a glowing border. Each test starts
 * its own Game, builds the few scene objects that it needs and moves time on with Step or Run
 * before it looks at the result. Lambdas that write to local variables record what the components
 * did.
 */
namespace Kestrova.Tests;

public class EffectTests
{
    [Fact]
    public void A_button_shows_that_it_is_disabled_and_reports_each_press_and_release()
    {
        using var game = new Game();
        var screen = new SceneObject("screen").Screen();
        var button = screen.Button("Go").Size(200, 100);
        var veil = screen.Box("Veil");
        var log = "";
        var icon = screen.Icon("lock", colour: Look.Amber);
        button.Owner.Add<ButtonDisabled>(d => d.disabledImg = veil);
        button.Owner.Add<ButtonTint>(t =>
        {
            t.buttonImage = icon;
            t.NormalColor = Look.PrimaryText;
            t.DisableColor = Look.MutedText;
        });
        button.Owner.Add<ButtonPress>(p => { p.onPressed = () => log += "down "; p.onRelease = () => log += "up "; });
        // The icon is still amber after this, although NormalColor is another colour: the tint
        // leaves a picture alone until the button's usability changes.
        game.Run(0.1f);
        Assert.False(veil.Active);
        Assert.Equal(Look.Amber, icon.Colour);

        game.Click("Go");
        game.Step();
        Assert.Equal("down up ", log);
        // Disabling comes first because the button starts out usable. Setting it to usable at once
        // would be no change, and the icon would stay amber.
        foreach (var (usable, colour) in new[] { (false, Look.MutedText), (true, Look.PrimaryText) })
        {
            button.Usable = usable;
            game.Step();
            Assert.Equal(!usable, veil.Active);
            Assert.Equal(colour, icon.Colour);
        }
    }

    [Fact]
    public void A_band_of_pictures_scrolls_without_end()
    {
        using var game = new Game();
        var frame = new SceneObject("screen").Screen().Box("Frame").Size(100, 50);
        SceneObject[] band = [frame.Box("a"), frame.Box("b"), frame.Box("c")];
        frame.Add<SpriteMovement>(s =>
        {
            s.m_parent = frame.Get<Rectangle>()!;
            s.m_spriteList = band;
            s.speedx = 60;
        });
        game.Run(0.1f);
        for (var frames = 0; frames < 300; frames++)
        {
            game.Step();
            // Pictures change their order when one wraps round, so the places are sorted before
            // they are compared. If the rightmost is at 40, the others must be at -60 and -160;
            // rounding absorbs small float errors.
            var places = band.Select(o => o.LocalPosition.X).Order().ToArray();
            Assert.InRange(places[2], 0, 100);
            Assert.Equal(100f, MathF.Round(places[1] - places[0]));
            Assert.Equal(100f, MathF.Round(places[2] - places[1]));
        }
    }

    /// <summary>
    /// Adds nothing of its own, so the unloading seen in the test comes from BootStripBase.
    /// </summary>
    sealed class Notice : BootStripBase;

    [Fact]
    public void A_start_screen_unloads_its_pictures_unless_others_show_them()
    {
        using var game = new Game();
        _ = new PictureRecipe("EffectTests/start", 4, 4, _ => { });
        _ = new PictureRecipe("EffectTests/logo", 4, 4, _ => { });
        var notice = new SceneObject("notice").Screen();
        var menu = new SceneObject("menu").Screen();
        // "start" is shown by the notice alone and "logo" by both screens, so only "logo" still
        // has a user once the notice is destroyed.
        foreach (var (screen, picture) in new[] { (notice, "start"), (notice, "logo"), (menu, "logo") })
            screen.Picture("EffectTests/" + picture);

        notice.Add<Notice>();
        game.Step();
        notice.Destroy();
        game.Step();
        Assert.Equal("EffectTests/logo", Assert.Single(Resources.Pictures).Name);
    }

    [Fact]
    public void A_stored_tween_runs_with_the_arguments_that_it_was_made_with()
    {
        using var game = new Game();
        var ball = new SceneObject("ball");
        var arguments = new Dictionary<string, object> { ["x"] = 3f };
        var kept = new TweenContainer((target, args) => target.Position += new Vector3((float)args["x"], 0, 0), ball, arguments);
        // The container must have copied its arguments when it was made. Both runs come after this
        // change, yet each moves the ball by 3, which gives 6; with a shared dictionary it would
        // be 200.
        arguments["x"] = 100f;
        kept.Run();
        new TweenContainer(kept).Run();
        Assert.Equal(6, ball.Position.X);
    }

    sealed class Listener : Q_EventComponent
    {
        public string ReceivedEvents = "";

        /// <summary>
        /// Reads the first argument without a check, so an event raised for this listener needs at
        /// least one.
        /// </summary>
        protected override void OnEvent(Q_EventId id, object?[] args) => ReceivedEvents += $"{id} {args[0]} ";
    }

    [Fact]
    public void Events_reach_components_that_are_switched_on()
    {
        using var game = new Game();
        var listener = new SceneObject("listener").Add<Listener>();
        var namedEvents = "";
        Q_EventManager.listeners.Add((name, values) => namedEvents += name + string.Concat(values));
        // The event raised while the listener is off is lost and not delivered later: the text has
        // two entries with True and none with False.
        foreach (var isOn in new[] { true, false, true })
        {
            listener.On = isOn;
            Q_Event.Log(Q_EventId.ANALYTICS, isOn);   // raises the event
        }

        // The first text is the event's name and the rest are its values. This takes another way
        // than Q_Event.Log, whose events leave no trace in namedEvents.
        RUDID_PanelManager.CallFunction(PanelFunctions.CallEvent, ["LapStarted", "2"]);
        Assert.Equal("ANALYTICS True ANALYTICS True ", listener.ReceivedEvents);
        Assert.Equal("LapStarted2", namedEvents);
    }

    [Fact]
    public void A_border_glows_anew_each_time_until_it_is_taken_away()
    {
        using var game = new Game();
        var border = new SceneObject("border") { Active = false };
        var glow = 1f;
        var fade = border.Add<PlayTweenAnimation>(a => a.m_TweenList = [new(border, 1, t => glow = t) { Curve = Ease.Linear }]);
        // The tween is linear and lasts a second, so glow equals the seconds played. The second
        // round must read 0.3; a tween that went on from the first would read 0.8. The tolerance
        // allows for time that passes in whole frames.
        foreach (var seconds in new[] { 0.5f, 0.3f })
        {
            UGUI.playBorderFadeAnimation(fade);
            game.Run(seconds);
            Assert.Equal(seconds, glow, 0.05f);
        }

        UGUI.CloseBorderFadeAnimation(fade);
        Assert.False(border.Active);
    }
}
