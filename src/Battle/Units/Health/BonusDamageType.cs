namespace Kestrova;

/// <summary>The classes of armour that some weapons are strong against.</summary>
public enum BonusDamageType { DT_None, DT_Light, DT_Medium, DT_Heavy, DT_Zombie, DT_Building }
