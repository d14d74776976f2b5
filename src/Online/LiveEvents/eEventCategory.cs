namespace Kestrova;

/// <summary>How hard an event is. MAX is the number of categories, and itself none.</summary>
public enum eEventCategory { NONE = -1, EASY, MEDIUM, HARD, MAX }
