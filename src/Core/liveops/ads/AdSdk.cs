namespace HVPlugins.AdMediation;

/// The networks that have clips. Configuration files write these names.
public enum AdSdk { NONE, FYBER, IRONSOURCE, UPSIGHT, GREEDYGAME, ZAPR, POKKT, NEWSREEL }
