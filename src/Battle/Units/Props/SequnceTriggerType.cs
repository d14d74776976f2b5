namespace Kestrova;

/// <summary>What the camera sets off when it arrives.</summary>
public enum SequnceTriggerType { None, DistractVFX }
