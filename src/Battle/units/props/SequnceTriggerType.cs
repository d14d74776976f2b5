namespace Kestrova;

/// What the camera sets off when it arrives.
public enum SequnceTriggerType { None, DistractVFX }
