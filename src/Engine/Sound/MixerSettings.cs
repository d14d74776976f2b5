namespace Engine;

/// <summary>How loud the groups of sounds are, and which of them make room for others.</summary>
public sealed class MixerSettings
{
    /// <summary>Decibels by group, for each named situation, such as a pause.</summary>
    public Dictionary<string, Dictionary<string, float>> Snapshots { get; init; } = [];
    public Ducking[] Ducking { get; init; } = [];

    public static float ToGain(float decibels) => MathF.Pow(10, decibels / 20);
}

/// <summary>While one thing is heard others make room for it.</summary>
public sealed class Ducking
{
    /// <summary>The sounds that others make room for: groups or paths.</summary>
    public string[] While { get; init; } = [];

    /// <summary>Others make room for at most this many seconds from the sound's start.</summary>
    public float For { get; init; } = float.PositiveInfinity;

    /// <summary>Decibels added to the other groups, by name: below 0.</summary>
    public Dictionary<string, float> Lowers { get; init; } = [];

    /// <summary>Seconds in which the other groups get quieter, and come back.</summary>
    public float Attack { get; init; } = 0.05f;
    public float Release { get; init; } = 0.5f;
}
