namespace Kestrova;

/// Offers and experiments that a service decides on while the game is in players' hands.
public static class HVGameOfWhalesManager
{
    public static void Initialize() { }

    /// Something became something else: what the player paid, and what it brought.
    public static void Converting(string place, Dictionary<string, long> amounts) { }

    public static void SendUserEventData(Dictionary<string, object> profile) { }
}
