namespace Kestrova;

/// <summary>Nothing in the game uses this. Reports, as a named event, that an effect has come which the screen may show, too.</summary>
public sealed class FXToScreenScript : Component
{
    protected override void OnEnabled() => MessageManagerScript.NamedEvent("OnFXToScreen", "");
}
