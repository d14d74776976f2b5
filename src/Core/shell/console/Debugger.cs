namespace Kestrova;

/// The testers' console. A scene may carry it; the game that players get never keeps it.
public sealed class Debugger : Component
{
    protected override void OnCreated() => Owner.Destroy();
}
