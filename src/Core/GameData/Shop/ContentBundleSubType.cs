namespace Kestrova;

/// <summary>The kind of a pack in the shop.</summary>
public enum ContentBundleSubType
{
    None = -1,

    /// <summary>A pack of upgrades.</summary>
    MaxOut,

    StarterPack, MAX = 30,
}
