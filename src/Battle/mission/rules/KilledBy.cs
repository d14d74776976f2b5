namespace Kestrova;

/// Whose kills a rule counts.
public enum KilledBy { Any, Player, Allies, Zombies, Raiders }
