namespace Kestrova;

/// Refills the player's energy while time passes.
public sealed class PlayerEnergyController : LastingManager<PlayerEnergyController>;
