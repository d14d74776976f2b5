namespace Kestrova;

/// <summary>What a piece of news, or a promotion, is about.</summary>
public enum NewsFeedTypes { NONE, FACEBOOK, NAVIGATION, STORE, OFFERS, EVENT, REWARDS, LINK, PVPEVENT }
