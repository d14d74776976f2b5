namespace Kestrova;

/// <summary>Where a news card leads. PREMIUM is the shop's subscriptions.</summary>
public enum NavigationTypes { NONE, URL, OFFERS, GOLD, CASH, UPCOMMING_EVENT, RUNNING_EVENT, PREMIUM, BATTELTOKENS, TICKETS }
