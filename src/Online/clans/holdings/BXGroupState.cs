namespace Brevix;

/// Texts that all members of a group share, by key.
public sealed class BXGroupState(BXUserGroup owner) : BXState<BXUserGroup>(owner);
