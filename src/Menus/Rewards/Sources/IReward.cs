namespace Kestrova;

/// <summary>Nothing in the game uses this. Something that the player earns over time or by trying, and then takes.</summary>
public interface IReward
{
    object? Amount { get; }
    string Type { get; }

    /// <summary>The reward can be handed out now.</summary>
    bool IsDeliverable { get; }

    /// <summary>The player tries to earn the reward.</summary>
    void Attempt(string parameter);

    /// <summary>Claims the reward. <paramref name="skip"/> is what <see cref="Rewarder.Claim"/> got as "cancel"; each reward decides what that means.</summary>
    void Claim(bool skip);
    void Reset();
    void Update(double deltaSeconds);
    void Deliver();
}
