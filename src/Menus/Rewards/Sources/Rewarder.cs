namespace Kestrova;

/// <summary>Nothing in the game uses this. Holds the rewards of a scene, and tells when there is something to take. A Timer on the same object lets them age.</summary>
public sealed class Rewarder : Component, ITimer
{
    public readonly List<IReward> rewards = [];

    /// <summary>Raised when <see cref="rewardsAvaliable"/> changes, with its new value.</summary>
    public readonly Signal<bool> RewardAvaliblity = new();

    /// <summary>All that can be taken now.</summary>
    public readonly Signal<IReadOnlyList<IReward>> RewardDelivery = new();

    bool wasAvailable;

    public bool rewardsAvaliable => rewards.Exists(reward => reward.IsDeliverable);

    protected override void OnEnabled() => RaiseAvailability();

    void RaiseAvailability()
    {
        wasAvailable = rewardsAvaliable;
        RewardAvaliblity.Raise(wasAvailable);
    }

    public void TimelyUpdate(double deltaSeconds)
    {
        rewards.ForEachItem<IGroupInitializer>((item, all) =>
        {
            if (!item.IsInitialized)
                item.Initialize(all);
        });
        foreach (var reward in rewards)
            reward.Update(deltaSeconds);

        if (rewardsAvaliable != wasAvailable)
            RaiseAvailability();
    }

    /// <summary>Raises <see cref="RewardDelivery"/> if anything can be taken.</summary>
    public void ClaimAvaliablity()
    {
        if (rewardsAvaliable)
            RewardDelivery.Raise(rewards.FindAll(reward => reward.IsDeliverable));
    }

    /// <summary>The player tries to earn each reward.</summary>
    public void Attempt(string parameter) => Array.ForEach(rewards.ToArray(), reward => reward.Attempt(parameter));   // a copy: rewards may change the list

    /// <summary>Claims all rewards. <paramref name="cancel"/> is only passed on to them.</summary>
    public void Claim(bool cancel) => Array.ForEach(rewards.ToArray(), reward => reward.Claim(cancel));
}
