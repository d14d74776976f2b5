namespace Kestrova;

/// What the hangar shows.
public enum HangerState { NONE, PlayerLoadOut, RudidSelect, WeaponSelect }
