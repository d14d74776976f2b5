namespace Kestrova;

/// A place for objects, by the name of its class.
public sealed class SyncProtocol(string typeName = "") : ReferenceType<ISynchronizeProtocol>(typeName);
