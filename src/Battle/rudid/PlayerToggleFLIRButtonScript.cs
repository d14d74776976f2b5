namespace Kestrova;

/// For a button that switches the thermal view.
public sealed class PlayerToggleFLIRButtonScript : Component
{
    [Message] public void OnPlayerToggleFLIR() => MessageManagerScript.PlayerToggleFLIREvent();
}
