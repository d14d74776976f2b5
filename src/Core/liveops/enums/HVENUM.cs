namespace Kestrova;

/// The codes of events for the maker's analytics.
public enum HVENUM { NONE = -1, MissionWin = 100, MissionFail, MissionQuit }
