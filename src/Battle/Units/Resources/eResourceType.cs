namespace Kestrova;

/// <summary>What soldiers gather at a <see cref="ResourceTriggerScript"/>. Nothing in the game reads it.</summary>
public enum eResourceType { NONE, AMMO, EQUIPMENT, SURVIVOR, WEAPON, FOOD, SCRAP, TECH, WEAPON_MOD, MAX }
