namespace Kestrova;

/// Tells the screen that something has come which it shows, too.
public sealed class FXToScreenScript : Component
{
    protected override void OnEnabled() => MessageManagerScript.NamedEvent("OnFXToScreen", "");
}
