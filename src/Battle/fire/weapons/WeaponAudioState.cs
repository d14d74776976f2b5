namespace Kestrova;

/// Nothing in the game uses this. When a sound of a weapon is heard.
public enum WeaponAudioState { StartFiring, Fired, FireLoop, StopFiring }
