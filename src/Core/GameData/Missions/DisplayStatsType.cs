namespace Kestrova;

/// <summary>What the screen shows of a rule to win or lose by: nothing, the time left, or the progress, such as "3 / 10".</summary>
public enum DisplayStatsType { None, Countdown, Stats }
