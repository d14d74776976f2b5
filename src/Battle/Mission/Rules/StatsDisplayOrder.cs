namespace Kestrova;

/// <summary>Where a rule stands among the objectives on the screen.</summary>
public enum StatsDisplayOrder { None, First, Second, Third }
