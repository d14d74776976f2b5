namespace Kestrova;

/// Decides when a shot leaves, and where it goes.
public sealed partial class WeaponScript : Component
{
}
