namespace Kestrova;

public enum eResourceType { NONE, AMMO, EQUIPMENT, SURVIVOR, WEAPON, FOOD, SCRAP, TECH, WEAPON_MOD, MAX }
