namespace Kestrova;

/// When a sound of a weapon is heard.
public enum WeaponAudioState { StartFiring, Fired, FireLoop, StopFiring }
