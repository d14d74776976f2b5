namespace Kestrova;

/// <summary>What the hangar shows.</summary>
public enum HangerState { NONE, PlayerLoadOut, RudidSelect, WeaponSelect }
