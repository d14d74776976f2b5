namespace Kestrova;

/// <summary>How a leaderboard is sorted. Max is no order: it only ends the list.</summary>
public enum HV_Score_Order_Type { None, Ascending, Descending, Max }
