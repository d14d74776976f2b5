namespace HVPlugins.AdMediation;

public enum AdType { NONE, AD_REWARD_VIDEO, AD_INTERSTITIAL, AD_OFFERWALL }
