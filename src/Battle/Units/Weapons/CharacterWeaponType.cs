namespace Kestrova;

/// <summary>What a unit has in its hand. A sound object is thrown and lures others away.</summary>
public enum CharacterWeaponType { None = -1, Gun, SoundObject }
