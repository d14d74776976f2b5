/*
 * Checks that a Rewarder reports when its rewards become ready, when they are delivered, and when
 * none is left, with time passed in by hand instead of a running game.
 */
namespace Kestrova.Tests;

public class RewardSourceTests
{
    /// <summary>A reward that can be taken again after a second.</summary>
    sealed class TimedReward : IReward, IGroupInitializer
    {
        public double Age;

        public object? Amount => Age;
        public string Type => "Timed";
        public bool IsDeliverable => Age >= 1;
        public bool IsInitialized { get; private set; }

        /// <summary>
        /// Age grows only after this call, and only if the group contains the reward itself. A
        /// Rewarder that leaves this out never gets a reward ready.
        /// </summary>
        public void Initialize(IEnumerable<IGroupInitializer> rewards) => IsInitialized = rewards.Contains(this);
        public void Attempt(string parameter) { }
        public void Claim(bool skip) => Reset();
        public void Reset() => Age = 0;
        public void Update(double deltaSeconds) => Age += IsInitialized ? deltaSeconds : 0;
        public void Deliver() => Reset();
    }

    [Fact]
    public void A_scene_hears_when_its_rewards_can_be_taken()
    {
        using var game = new Game();
        var states = new List<bool>();
        var taken = 0;
        var rewarder = new SceneObject("Rewards").Add<Rewarder>(r =>
        {
            // The second reward starts at -5 and gets no further than -3.7, so one delivery is
            // expected and not two.
            r.rewards.AddRange([new TimedReward(), new TimedReward { Age = -5 }]);
            r.RewardAvaliblity.Add(states.Add);
            r.RewardDelivery.Add(ready => taken += ready.Count);
        });
        rewarder.ClaimAvaliablity();   // delivers what is ready: nothing yet
        rewarder.TimelyUpdate(0.6);
        rewarder.TimelyUpdate(0.6);
        rewarder.ClaimAvaliablity();
        rewarder.Claim(cancel: false);
        rewarder.TimelyUpdate(0.1);
        // At first nothing is ready; 0.6 + 0.6 = 1.2 passes the limit of 1; the delivery sets the
        // age back to 0. The first 0.6 adds no entry, so only changes are reported.
        Assert.Equal([false, true, false], states);
        Assert.Equal(1, taken);
    }
}
