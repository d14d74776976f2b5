namespace Kestrova;

/// What a piece of news, or a promotion, is about.
public enum NewsFeedTypes { NONE, FACEBOOK, NAVIGATION, STORE, OFFERS, EVENT, REWARDS, LINK, PVPEVENT }
