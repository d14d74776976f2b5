/*
 * Turns a successful login into the game's player, stamping the login time from the backend's
 * clock before listeners are told.
 */
using Brevix;

namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    partial void HearLogin() => Hear(Events.UserProfile.OnLoginSucceeded, (user, tag) =>
    {
        (bIsLoggedIn, SavedData) = (true, SavedData ?? []);
        InitializePlayer(user);
        player!.loggedInOn = TimeInSeconds;
        OnSuccess(user, tag);
        OnLoginSuccessEvent.Raise(player!, tag);
    });
}
