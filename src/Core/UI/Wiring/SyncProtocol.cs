namespace Kestrova;

/// <summary>Nothing in the game uses this. A storage for objects, found by the name of its class.</summary>
public sealed class SyncProtocol(string typeName = "") : ReferenceType<ISynchronizeProtocol>(typeName);
