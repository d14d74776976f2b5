namespace Kestrova;

/// <summary>Nothing in the game uses this. Names a source of rewards, for a scene.</summary>
public sealed class RewardType(string typeName = "") : ReferenceType<IReward>(typeName);
