/*
 * Checks which messages the input manager sends for mouse and keyboard events. The constructor
 * starts a game with an InputManagerScript and has listeners write what they hear into `received`,
 * the log that the tests and helpers share. Do feeds in events frame by frame, and AssertHeard
 * compares the log and then empties it, so a second check in a test sees just what came after the
 * first.
 */
namespace Kestrova.Tests;

public sealed class TouchInputTests : IDisposable
{
    readonly Game game = new();
    readonly List<string> received = [];

    public TouchInputTests()
    {
        new SceneObject("Input").Add<InputManagerScript>();
        MessageManagerScript.InputTouchEventList.Add((_, position) => received.Add($"touch {position.X}"));
        MessageManagerScript.InputDragStartEventList.Add((_, position) => received.Add("start"));
        MessageManagerScript.InputDragEventList.Add((_, position) => received.Add($"drag {position.X}"));
        MessageManagerScript.InputDragEndEventList.Add((_, position) => received.Add($"drop {position.X}"));
        MessageManagerScript.InputTouchHoldEventList.Add((_, _) => received.Add("hold"));
        MessageManagerScript.InputTouchEndEventList.Add((_, position) => received.Add($"end {position.X}"));
        MessageManagerScript.NamedEventList.Add((name, _) => received.Add(name));
        game.Step();
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Runs a frame after each event, so no two events share one.
    /// </summary>
    void Do(params ReadOnlySpan<InputEvent> events)
    {
        foreach (var inputEvent in events)
        {
            game.Input.Post(inputEvent);
            game.Step();
        }
    }

    void AssertHeard(string expected)
    {
        Assert.Equal(expected, string.Join(", ", received));
        received.Clear();
    }

    static readonly InputEvent press = InputEvent.Press(Key.MouseLeft);
    static readonly InputEvent release = InputEvent.Release(Key.MouseLeft);

    [Theory]
    [InlineData(1)]
    [InlineData(0)]   // paused
    public void A_press_touches_and_drags_once_a_frame_until_it_ends(float timeScale)
    {
        Time.Scale = timeScale;
        // The first move comes before the press and is silent; the second, with the button down,
        // is the drag.
        Do(InputEvent.Move(new(5, 5)), press, InputEvent.Move(new(8, 5)), release);
        AssertHeard("touch 5, start, drag 8, drop 8, end 8");
    }

    [Fact]
    public void A_listener_ends_the_drag_and_the_end_of_a_pause_ends_both()
    {
        Do(InputEvent.Move(new(5, 5)), press);
        MessageManagerScript.InputDragWaitOverrideEvent(cancel: true);   // ends the drag
        game.Step();
        Do(release);
        // The cancelled drag drops at 0, not at the pointer, but the touch lives on: it becomes a
        // hold and ends at 5.
        AssertHeard("touch 5, start, drop 0, hold, end 5");
        Do(press);
        MessageManagerScript.UnPauseGameEvent();
        Do(release);
        // The end of the pause has closed drag and touch at 0, so the release adds nothing.
        AssertHeard("touch 5, start, drop 0, end 0");
    }

    [Fact]
    public void Controls_keep_their_clicks_and_keys()
    {
        new SceneObject("screen").Screen().Button("Stop").Size(200, 100);
        game.Step();
        game.Click("Stop");
        AssertHeard("");
        Do(InputEvent.Press(Key.Shift), InputEvent.Release(Key.Shift));
        AssertHeard("OnPlayerFireModeStart, OnPlayerFireModeEnd");
    }

    [Fact]
    public void Things_before_the_screens_camera_are_pressed_like_buttons()
    {
        new SceneObject("camera") { Tag = "UICamera" }.Add<Camera>();
        var thing = new SceneObject("thing") { Layer = Layers.IndexOf("UI"), Position = new(0, 0, 5) };
        thing.Add<SphereCollider>();
        var held = thing.Add<Q_CarouselCollider>();
        Do(InputEvent.Move(new(960, 540)), press);
        // Do has already run a frame after the press; one more passes before isDown is read.
        game.Step();
        Assert.True(held.isDown);
        Do(release);
        Assert.False(held.isDown);
        AssertHeard("");
    }
}
