namespace Kestrova;

/// What the player does with his drone.
public sealed class CanvasHUDControls : Component
{
    public void OnButton_ToggleRudidMove(int param) { }
}
