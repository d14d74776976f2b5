namespace Kestrova;

/// <summary>Whose kills a rule counts.</summary>
public enum KilledBy { Any, Player, Allies, Zombies, Raiders }
