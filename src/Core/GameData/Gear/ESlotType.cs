namespace Kestrova;

/// <summary>What a slot of a drone's loadout takes.</summary>
public enum ESlotType { NotAvailable, Locked, Cannon, Rocket, Missile, Bomb, Any, Special, Count }
