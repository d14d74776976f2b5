namespace HVPlugins.AdMediation;

/// <summary>The ad networks, by the names that configuration files use.</summary>
public enum AdSdk { NONE, FYBER, IRONSOURCE, UPSIGHT, GREEDYGAME, ZAPR, POKKT, NEWSREEL }
