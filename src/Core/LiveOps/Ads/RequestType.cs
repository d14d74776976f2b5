namespace HVPlugins.AdMediation;

public enum RequestType { NONE, AD_PRELOAD, AD_SHOW }
