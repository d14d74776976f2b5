namespace Kestrova;

/// A storage for objects, found by the name of its class.
public sealed class SyncProtocol(string typeName = "") : ReferenceType<ISynchronizeProtocol>(typeName);
