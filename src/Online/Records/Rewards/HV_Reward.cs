namespace Kestrova;

/// <summary>A reward that the player may claim once.</summary>
public sealed class HV_Reward
{
    public string id = "";
    public string gameType = "";
    public string name = "";
    public double points;
    public bool bClaimed;

    /// <summary>In seconds since 1970; null for a reward that never expires.</summary>
    public long? expireOn;
    public object? customData;

    /// <summary>True while the reward can be claimed, even if it has expired.</summary>
    public bool IsValid => points > 0 && !bClaimed;
    public bool IsExpired(long currentTime) => expireOn < currentTime;
}
