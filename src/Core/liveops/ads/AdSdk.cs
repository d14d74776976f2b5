namespace HVPlugins.AdMediation;

/// Who has clips to show. Configuration files write these names.
public enum AdSdk { NONE, FYBER, IRONSOURCE, UPSIGHT, GREEDYGAME, ZAPR, POKKT, NEWSREEL }
