namespace Brevix;

/// <summary>Texts that all members of a group share, by key.</summary>
public sealed class BXGroupState(BXUserGroup owner) : BXState<BXUserGroup>(owner);
