namespace Brevix;

/// <summary>Texts that the backend keeps for a user, by key.</summary>
public sealed class BXAppState(BXUser owner) : BXState<BXUser>(owner);
