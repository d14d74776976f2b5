namespace Kestrova;

/// <summary>Where a news card leads.</summary>
public enum NavigationTypes { NONE, URL, OFFERS, GOLD, CASH, UPCOMMING_EVENT, RUNNING_EVENT, PREMIUM, BATTELTOKENS, TICKETS }
