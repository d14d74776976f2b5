namespace Kestrova;

/// Nothing in the game uses this. For a button that switches the thermal view.
public sealed class PlayerToggleFLIRButtonScript : Component
{
    [Message] public void OnPlayerToggleFLIR() => MessageManagerScript.PlayerToggleFLIREvent();
}
