namespace Kestrova;

/// What a slot of a drone's loadout takes.
public enum ESlotType { NotAvailable, Locked, Cannon, Rocket, Missile, Bomb, Any, Special, Count }
