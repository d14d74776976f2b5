namespace Kestrova;

/// <summary>What a unit has in its hand.</summary>
public enum CharacterWeaponType
{
    None = -1, Gun,

    /// <summary>A lure: the unit throws it, and its noise draws others away.</summary>
    SoundObject,
}
