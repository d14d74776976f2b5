namespace Kestrova;

/// <summary>Moving the camera, and sending soldiers where it looks.</summary>
public sealed partial class CanvasHUDControls
{
    /// <summary>Seconds for which the player must hold the button or the key for an order.</summary>
    const float TIME_WAYPOINT = 1;

    /// <summary>Which of the camera's buttons is held: 0 up, 1 left, 2 down, 3 right, -1 none.</summary>
    int heldButton = -1;
    bool isOrderHeld;

    /// <summary>Seconds for which the order has been held. Null while none is being given.</summary>
    float? waypointTimer;

    void UpdateCameraButtons() => OnButton_ToggleRudidMove(GetHeldButton());

    int GetHeldButton()
    {
        if (upButton.IsPressed)
            return 0;

        if (leftButton.IsPressed)
            return 1;

        if (downButton.IsPressed)
            return 2;

        return rightButton.IsPressed ? 3 : -1;
    }

    public void OnButton_ToggleRudidMove(int param)
    {
        if (param == heldButton)
            return;

        heldButton = param;
        PlayerRudidControllerScript.OnCameraHeightEvent.Raise(param switch { 0 => 1, 2 => -1, _ => 0 });
        PlayerRudidControllerScript.OnCameraRotateEvent.Raise(param switch { 3 => 1, 1 => -1, _ => 0 });
    }

    static void Light(Button more, Button less, int direction)
    {
        Light(more, direction > 0);
        Light(less, direction < 0);
    }

    /// <summary>Lights an arrow while its key is held. The HUD may be hidden when the key is released, hence <c>inactiveToo</c>.</summary>
    static void Light(Button arrow, bool isHeld)
    {
        var colour = isHeld ? Look.Amber : Look.SecondaryText;
        arrow.GetBelow<Image>(inactiveToo: true)!.Colour = colour;
        arrow.GetBelow<KeyCap>(inactiveToo: true)!.Colour = colour;
    }

    void UpdateSoldierOrder()
    {
        var isHeld = waypointButton.IsOnAndActive && (waypointButton.IsPressed || Keys.IsHeld(Key.G));
        if (isHeld != isOrderHeld)
            OnButton_FireWaypoint(isHeld ? 1 : -1);

        isOrderHeld = isHeld;
        if (waypointTimer is not { } held)
            return;

        held += Time.Delta;
        waypointTimer = held;
        orderHoldBar.Value = held / TIME_WAYPOINT;
        if (held < TIME_WAYPOINT)
            return;

        Drone?.CompleteFireWaypoint();
        SetWaypointState(null);
    }

    /// <summary>Handles the key for orders to soldiers: <paramref name="param"/> is 1 when it is pressed, and -1 when it is released.</summary>
    void OnButton_FireWaypoint(int param)
    {
        if (param < 0)
        {
            SetWaypointState(null);
            return;
        }

        var canSendSoldiers = Drone?.AttemptFireWaypoint() == true;
        if (canSendSoldiers)
        {
            textWaypointInvalid.Hide();
            SetWaypointState(0);
        }
        else
            textWaypointInvalid.Show("Label_NoWaypoint", Look.PrimaryText, 2);
    }

    void SetWaypointState(float? timer)
    {
        waypointTimer = timer;
        orderHoldBar.Value = 0;
        orderHoldBar.SkipAnimation();
        orderHoldBar.Owner.Active = timer != null;
    }

    /// <summary>Shows the button for orders only while there are soldiers to send.</summary>
    void UpdateWaypointButton()
    {
        var marks = CanvasHUDMain.Instance!.Marks;
        var hasSoldiers = false;
        for (var i = 0; i < marks.Count && !hasSoldiers; i++)
            hasSoldiers = marks[i].m_3dUnitRef is { Tag: "Soldier", Layer: (int)LayerType.Ally };

        waypointButton.Owner.Active = hasSoldiers;
    }
}
