namespace Kestrova;

/// Nothing in the game uses this. Names a source of rewards, for a scene.
public sealed class RewardType(string typeName = "") : ReferenceType<IReward>(typeName);
