namespace Kestrova;

/// A reward that the player may claim once.
public sealed class HV_Reward
{
    public string id = "", gameType = "", name = "";
    public double points;
    public bool bClaimed;

    /// In seconds since 1970; null for a reward that never expires.
    public long? expireOn;
    public object? customData;

    public bool IsValid => points > 0 && !bClaimed;
    public bool IsExpired(long currentTime) => expireOn < currentTime;
}
