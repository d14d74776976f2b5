namespace Brevix;

/// All members of the group share it.
public sealed class BXGroupState(BXUserGroup owner) : BXState<BXUserGroup>(owner);
