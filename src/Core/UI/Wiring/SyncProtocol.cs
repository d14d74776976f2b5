namespace Kestrova;

/// <summary>Nothing in the game uses this. Refers to a storage for objects by the name of its class. It has nothing to do with a network.</summary>
public sealed class SyncProtocol(string typeName = "") : ReferenceType<ISynchronizeProtocol>(typeName);
