namespace Kestrova;

/// <summary>Nothing in the game uses this.</summary>
public sealed record NotificationMessage(string NotificationTitleText, string NotificationBodyText);
