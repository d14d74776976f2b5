namespace Kestrova;

/// <summary>Nothing in the game uses this. When a sound of a weapon is heard.</summary>
public enum WeaponAudioState { StartFiring, Fired, FireLoop, StopFiring }
