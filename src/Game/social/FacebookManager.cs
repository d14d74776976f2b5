namespace Kestrova;

/// The player's account with a social network.
public static class FacebookManager
{
    public static void Logout() { }
}
