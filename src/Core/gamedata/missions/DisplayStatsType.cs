namespace Kestrova;

/// What the screen shows of a mission while it runs.
public enum DisplayStatsType { None, Countdown, Stats }
