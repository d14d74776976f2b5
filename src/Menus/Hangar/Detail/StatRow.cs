namespace Kestrova;

/// <summary>
/// A stat of a drone or a weapon, and what an upgrade would add. <paramref name="Share"/> and <paramref name="NextShare"/> are the lengths of its bar before and
/// after the upgrade, as shares of the best value there is.
/// </summary>
public readonly record struct StatRow(string Icon, string Label, string Value, float Share, bool IsFullyUpgraded, string Gain = "",
    float NextShare = 0);
