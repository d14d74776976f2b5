namespace HVPlugins.AdMediation;

/// <summary>The networks that have clips. Configuration files write these names.</summary>
public enum AdSdk { NONE, FYBER, IRONSOURCE, UPSIGHT, GREEDYGAME, ZAPR, POKKT, NEWSREEL }
