namespace Kestrova;

/// Hands texts and pictures over to other programs.
public static class HV_SocialShareManager
{
    public static void _ShareImageToAll(byte[] png, string textMessage, string title) { }
    public static void _ShareTextToAll(string textMessage, string title) { }
}
