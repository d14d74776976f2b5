namespace Kestrova;

/// <summary>What the screen shows of a mission while it runs.</summary>
public enum DisplayStatsType { None, Countdown, Stats }
