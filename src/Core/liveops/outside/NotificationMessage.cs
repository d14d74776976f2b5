namespace Kestrova;

/// Nothing in the game uses this.
public sealed record NotificationMessage(string NotificationTitleText, string NotificationBodyText);
