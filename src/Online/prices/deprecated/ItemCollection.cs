namespace HVPlugins.Pricing.Deprecated;

/// The old price list, by item name.
public sealed class ItemCollection : Dictionary<string, Item>;
