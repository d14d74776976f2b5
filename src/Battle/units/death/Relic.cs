namespace Kestrova;

/// Stays on the field until the mission ends, or until there are too many newer ones.
public sealed class Relic : Component
{
    protected override void OnEnabled() => Remains.Keep(Owner);
}
