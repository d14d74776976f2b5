namespace Kestrova;

/// Reports, as a named event, that an effect has come which the screen may show, too. Nothing listens.
public sealed class FXToScreenScript : Component
{
    protected override void OnEnabled() => MessageManagerScript.NamedEvent("OnFXToScreen", "");
}
