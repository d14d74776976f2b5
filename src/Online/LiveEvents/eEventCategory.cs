namespace Kestrova;

public enum eEventCategory { NONE = -1, EASY, MEDIUM, HARD, MAX }
