namespace Kestrova;

/// Where a rule stands among the objectives on the screen.
public enum StatsDisplayOrder { None, First, Second, Third }
