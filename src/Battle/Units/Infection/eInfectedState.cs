namespace Kestrova;

/// <summary>How far a unit has turned: in TRANSITION it falls, in COMPLETE it rises as one of the infected.</summary>
public enum eInfectedState { NONE, INFECTED, TRANSITION, COMPLETE }
