namespace Kestrova;

/// <summary>Nothing in the game uses this. For a button that switches the thermal view.</summary>
public sealed class PlayerToggleFLIRButtonScript : Component
{
    [Message] public void OnPlayerToggleFLIR() => MessageManagerScript.PlayerToggleFLIREvent();
}
