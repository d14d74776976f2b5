namespace Kestrova;

/// Offers and experiments that a service decides on while the game is in players' hands.
public static class HVGameOfWhalesManager
{
    public static void Initialize() { }
    public static void SendUserEventData(Dictionary<string, object> profile) { }
}
