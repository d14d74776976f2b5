namespace HVPlugins.Pricing.Deprecated;

/// <summary>The old price list, by item name.</summary>
public sealed class ItemCollection : Dictionary<string, Item>;
