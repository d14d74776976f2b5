namespace Kestrova;

/// A source of rewards that a scene names.
public sealed class RewardType(string typeName = "") : ReferenceType<IReward>(typeName);
