/*
 * Drives a flight through posted input events and checks what the drone does with them. The
 * constructor prepares the flight for each test: it adds the key handling to the drone, selects
 * the cannon, puts the pointer in the middle of the window and waits for the canvas to clear.
 * Tests then send events through Do, let time pass with Run, and compare the shot counter, the aim
 * or the state of the drone before and after.
 */
namespace Kestrova.Tests;

/// <summary>Controls the drone with mouse and keyboard.</summary>
public sealed class ControlTests : IDisposable
{
    /// <summary>
    /// The order matters: event index 0 and the first weapon are the cannon, while the key Digit2
    /// chooses the missiles.
    /// </summary>
    readonly Flight flight = new([WeaponType.Cannon_K4C1, WeaponType.Missile_K4M2],
        drone => new SceneObject("Input").Add<InputManagerScript>());
    readonly Vector2 middle = new(Screen.Width / 2, Screen.Height / 2);

    public ControlTests()
    {
        flight.Drone.Owner.Add<PlayerKeysScript>();
        MessageManagerScript.PlayerSelectWeaponEvent(0);
        Do(InputEvent.Move(middle));
        // The wait asks what lies under the pointer, so the pointer has to be moved to the middle
        // first.
        flight.Game.RunUntil(() => !Pointer.IsOverCanvas, 10);   // waits until the briefing is closed
    }

    public void Dispose() => flight.Dispose();

    static int Shots => (int)Skirmish.Stat("FiredAny");

    /// <summary>The player looks along the Z axis, so a negative X is on the right.</summary>
    Vector3 Aim => flight.Drone.m_DesiredCameraTargetPos;

    /// <summary>
    /// The game takes one step after each event, so events passed together still arrive in
    /// successive steps and not all at once.
    /// </summary>
    void Do(params ReadOnlySpan<InputEvent> events)
    {
        foreach (var inputEvent in events)
        {
            flight.Game.Input.Post(inputEvent);
            flight.Game.Step();
        }
    }

    [Fact]
    public void A_press_that_stays_fires_and_may_aim_meanwhile()
    {
        Do(InputEvent.Press(Key.MouseLeft));
        flight.Game.Run(1);
        Assert.InRange(Shots, 4, 7);
        Do(InputEvent.Move(middle + new Vector2(200, 0)));
        var shots = Shots;
        flight.Game.Run(1);
        Assert.True(Shots > shots && Aim.X < -5);
        Do(InputEvent.Release(Key.MouseLeft));
        // Counted after the step of the release, so a shot fired up to then does not spoil the
        // comparison.
        shots = Shots;
        flight.Game.Run(1);
        Assert.Equal(shots, Shots);
    }

    [Fact]
    public void A_press_that_moves_at_once_only_aims()
    {
        // The move follows one step after the press. That makes the press a drag, whereas the test
        // above holds still for a second first and so fires.
        Do(InputEvent.Press(Key.MouseLeft), InputEvent.Move(middle - new Vector2(0, 200)));
        flight.Game.Run(1);
        Assert.Equal(0, Shots);
        Assert.True(Aim.Length() > 5);
    }

    [Theory, InlineData("held"), InlineData("released"), InlineData("pressed again")]
    public void A_press_in_the_pause_after_a_shot_or_on_a_hot_gun_fires_once_it_is_ready(string trigger)
    {
        // The first press fires, and the second comes two steps later, within the pause after that
        // shot. It is then held until the gun overheats.
        Do(InputEvent.Press(Key.Space), InputEvent.Release(Key.Space), InputEvent.Press(Key.Space));
        Assert.True(flight.Game.RunUntil(() => flight.Drone.IsOverheated, 5));
        Assert.True(PersistentDataManager.isOverhit);   // stays true after the gun has cooled
        if (trigger != "held")
            Do(InputEvent.Release(Key.Space));

        if (trigger == "pressed again")
            Do(InputEvent.Press(Key.Space));

        // No case may fire while the gun is hot. Afterwards the held key and the new press fire
        // without further input, and only the released key stays silent.
        var shots = Shots;
        flight.Game.RunUntil(() => !flight.Drone.IsOverheated, 6);
        Assert.Equal(shots, Shots);
        flight.Game.Run(1);
        Assert.Equal(trigger != "released", Shots > shots);
    }

    [Fact]
    public void The_key_sends_a_missile_to_what_is_aimed_at_even_right_after_the_last()
    {
        Skirmish.Enemy(UnitType.Truck);
        // Both presses come within a few steps, yet two missiles must leave in 0.6 seconds: the
        // second press has to outlast the pause after the first.
        Do(InputEvent.Press(Key.Digit2), InputEvent.Press(Key.Space), InputEvent.Release(Key.Space), InputEvent.Press(Key.Space));
        flight.Game.Run(0.6f);
        Assert.Equal(2, Shots);
    }

    [Fact]
    public void Keys_fire_choose_zoom_and_move()
    {
        Do(InputEvent.Press(Key.Space));
        flight.Game.Run(0.5f);
        Do(InputEvent.Release(Key.Space));
        Assert.InRange(Shots, 2, 5);

        Do(InputEvent.Press(Key.Digit2));
        Assert.Contains("Missile", flight.Drone.Get<PlayerWeaponControllerScript>()!.GetWeaponRef()!.Name);
        Do(new InputEvent(InputKind.Wheel, Wheel: 1), new InputEvent(InputKind.Wheel, Wheel: 1));
        Assert.InRange(flight.Drone.Zoom, 0.1f, 0.9f);
        Do(new InputEvent(InputKind.Wheel, Wheel: -1), new InputEvent(InputKind.Wheel, Wheel: -1));
        Assert.False(flight.Drone.m_ZoomActive);
        Do(InputEvent.Press(Key.T));
        Assert.True(flight.Drone.m_FlirActive);

        var height = flight.Drone.Position.Y;
        Do(InputEvent.Press(Key.W));
        flight.Game.Run(0.5f);
        Do(InputEvent.Release(Key.W));
        // The drone gets a second to come to rest. The two heights read after it are compared
        // exactly, so any remaining drift would fail the test.
        flight.Game.Run(1);
        var risen = flight.Drone.Position.Y;
        flight.Game.Run(1);
        Assert.True(risen > height + 50);
        Assert.Equal(risen, flight.Drone.Position.Y);

        Do(InputEvent.Press(Key.Right), InputEvent.Press(Key.Up));
        flight.Game.Run(1);
        Do(InputEvent.Release(Key.Right), InputEvent.Release(Key.Up));
        Assert.True(Aim.X < -5 && Aim.Z > 5);
        Assert.Equal(risen, flight.Drone.Position.Y);
    }
}
