namespace Kestrova;

/// Names a source of rewards, for a scene. No scene does.
public sealed class RewardType(string typeName = "") : ReferenceType<IReward>(typeName);
