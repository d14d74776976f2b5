namespace Kestrova;

/// Nothing in the game uses this. A storage for objects, found by the name of its class.
public sealed class SyncProtocol(string typeName = "") : ReferenceType<ISynchronizeProtocol>(typeName);
