/*
 * Checks how panels appear and disappear, in three families of classes: CanvasBase, Panel with its
 * PanelManager, and Q_Panel. The tests start a transition, look shortly before and after its
 * expected end, and compare the active state and the position. Requests that come at an awkward
 * moment, such as hiding a panel that still slides in, are tried as well.
 */
namespace Kestrova.Tests;

public class PanelMotionTests
{
    /// <summary>
    /// Logs the hooks of CanvasBase in the order in which they are called, so the test can compare
    /// the whole life of a part with one text.
    /// </summary>
    sealed class Part : CanvasBase
    {
        public string CalledMethods = "";

        protected override void RegisterListeners() => CalledMethods += "listens ";
        protected override void UnRegisterListeners() => CalledMethods += "rests ";
        protected override void CompleteEnablePanel() => CalledMethods += "shown ";
        protected override void CompleteDisablePanel() => CalledMethods += "hidden ";
    }

    [Theory]
    [InlineData(CanvasBase.PanelTransition.NULL, 0, 0)]
    [InlineData(CanvasBase.PanelTransition.TWEEN, 0.6f, 0.4f)]   // its tween starts after a delay
    [InlineData(CanvasBase.PanelTransition.ALPHA, 0.5f, 0.4f)]
    [InlineData(CanvasBase.PanelTransition.DELAY, 0.5f, 0.4f)]
    public void Parts_of_a_screen_come_and_go_in_their_own_way(CanvasBase.PanelTransition transition, float showDuration, float hideDuration)
    {
        using var game = new Game();
        var part = new SceneObject("Screen").Screen().Box("Part").Add<Part>(p =>
            {
                p.trans = transition;
                p.posOn = new(10, 0, 0);
                p.posOff = new(-500, 0, 0);
                p.alphaOn = 1;
                p.delayOn = 0.5f;
                p.delayOff = 0.4f;
            });
        // Initialize first hides the part and then registers its listeners, without waiting for a
        // frame.
        part.Initialize();
        Assert.Equal("hidden listens ", part.CalledMethods);
        Assert.False(part.Owner.Active);

        foreach (var (isOn, seconds) in new[] { (true, showDuration), (false, hideDuration) })
        {
            if (isOn)
                part.Enable(instant: false);
            else
                part.Disable(instant: false);

            Assert.Equal(seconds > 0, part.InTransition);
            // Stops 0.1 seconds before the expected end, and the next run goes 0.1 seconds beyond
            // it. For the transition that takes no time, Max keeps the run from being negative.
            game.Run(MathF.Max(0, seconds - 0.1f));
            Assert.Equal(seconds > 0, part.InTransition);
            game.Run(0.2f);
            Assert.False(part.InTransition);
            Assert.Equal(isOn, part.Active);
            Assert.Equal(isOn, part.Owner.Active);
        }

        // ALPHA fades the part where it stands; the other transitions leave it at posOff, even
        // those that do not slide.
        Assert.Equal(transition == CanvasBase.PanelTransition.ALPHA ? 0 : -500, part.Owner.LocalPosition.X);
        // The part is already hidden, so destroying it adds "rests" but no second "hidden".
        part.Owner.DestroyNow();
        Assert.Equal("hidden listens shown hidden rests ", part.CalledMethods);
    }

    [Fact]
    public void Buttons_move_on_from_panel_to_panel_but_not_while_one_slides()
    {
        using var game = new Game();
        var screen = new SceneObject("Screen").Screen();
        var first = screen.Panel("First").Size(500, 300).Add<Panel>();
        var second = screen.Panel("Second").Size(500, 300).Add<Panel>();
        screen.Add<PanelManager>(m => { m.panels = [first, second]; m.startupPanel = first; });
        first.Owner.Button("Next").Owner.Add<PanelEvent>(e =>
        {
            e.eventType = PanelEvent.Type.MoveToPanel;
            e.targetPanel = second;
        });
        game.Step();
        Assert.True(first.transitioning);
        // Has no effect because the startup panel is still sliding in. If it were obeyed, the
        // panel would be leaving by the time its button is clicked.
        first.Hide();
        game.Run(0.5f);
        // By now the slide is over, so this click is accepted, and half a second is enough to
        // exchange the panels.
        game.Click("Next");
        game.Run(0.5f);
        Assert.False(first.Owner.Active);
        Assert.True(second.Owner.Active);
        Assert.Equal(0f, second.Owner.LocalPosition.X);
    }

    sealed class Shop : Q_Panel;

    [Fact]
    public void A_panel_is_seen_until_its_longest_animation_ends()
    {
        using var game = new Game();
        // With their delays the animations end after 0.2 + 0.1 = 0.3 and 0.4 + 0 = 0.4 seconds.
        // The panel must wait for the second, so it is active at 0.3 and gone at 0.5.
        var animators = new (float Duration, float Delay)[] { (0.2f, 0.1f), (0.4f, 0) }.Select(times => new SceneObject("Animator").Add<Q_Animator>(a =>
            a.animations.Add(new("TurnOffPanel") { duration = times.Duration, delay = times.Delay }))).ToArray();
        var panel = new SceneObject("Shop").Add<Shop>(s => s.panelAnimators.AddRange(animators));
        panel.TurnOffPanel();
        game.Run(0.3f);
        Assert.True(panel.IsActive);
        game.Run(0.2f);
        Assert.False(panel.IsActive);
        panel.TurnOffPanel();
        // The later request wins: no pending end of the turning off may hide the panel during the
        // second that follows.
        panel.TurnOnPanel();
        game.Run(1);
        Assert.True(panel.IsActive);
    }
}
