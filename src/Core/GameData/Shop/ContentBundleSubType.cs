namespace Kestrova;

/// <summary>The kind of a pack in the shop. MaxOut: a pack of upgrades.</summary>
public enum ContentBundleSubType { None = -1, MaxOut, StarterPack, MAX = 30 }
