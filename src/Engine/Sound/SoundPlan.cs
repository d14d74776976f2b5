namespace Engine;

/// How loud the groups of sounds are, in decibels: by name of the moment, and then by group.
public sealed class SoundPlan
{
    public Dictionary<string, Dictionary<string, float>> Snapshots { get; init; } = [];
    public Ducking[] Ducking { get; init; } = [];

    public static float Gain(float decibels) => MathF.Pow(10, decibels / 20);
}

/// While one thing is heard others make room for it.
public sealed class Ducking
{
    /// The sounds that others make room for: groups or paths.
    public string[] While { get; init; } = [];

    /// Others make room for at most this many seconds from the sound's start.
    public float For { get; init; } = float.PositiveInfinity;

    /// Decibels, by group.
    public Dictionary<string, float> Lowers { get; init; } = [];

    /// Seconds in which the other groups get quieter, and come back.
    public float Attack { get; init; } = 0.05f;
    public float Release { get; init; } = 0.5f;
}
