namespace Kestrova;

public sealed record NotificationMessage(string NotificationTitleText, string NotificationBodyText);
