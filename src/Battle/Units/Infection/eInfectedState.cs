namespace Kestrova;

public enum eInfectedState { NONE, INFECTED, TRANSITION, COMPLETE }
