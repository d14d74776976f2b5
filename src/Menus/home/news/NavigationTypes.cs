namespace Kestrova;

/// Where a news card leads.
public enum NavigationTypes { NONE, URL, OFFERS, GOLD, CASH, UPCOMMING_EVENT, RUNNING_EVENT, PREMIUM, BATTELTOKENS, TICKETS }
