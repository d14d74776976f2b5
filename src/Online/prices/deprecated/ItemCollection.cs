namespace HVPlugins.Pricing.Deprecated;

/// By name.
public sealed class ItemCollection : Dictionary<string, Item>;
