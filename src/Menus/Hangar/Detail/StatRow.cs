namespace Kestrova;

/// <summary>A value of a drone or a weapon, as shares of the best there is, and what it would gain.</summary>
public readonly record struct StatRow(string Icon, string Label, string Value, float Share, bool IsFull, string Gain = "",
    float Next = 0);
