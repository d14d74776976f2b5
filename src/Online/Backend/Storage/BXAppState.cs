namespace Brevix;

public sealed class BXAppState(BXUser owner) : BXState<BXUser>(owner);
