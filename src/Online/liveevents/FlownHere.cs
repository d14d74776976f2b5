using HVPlugins;

namespace Kestrova;

/// What the player has flown in an event with this game, kept until the event is over. The services count by it: a flight that is sent
/// again adds nothing, and what he flies with another game counts as well. Once all has arrived, the count begins anew under another
/// name: so nothing is missing when older files are put back.
sealed record FlownHere(string Game, double Points, double Arrived)
{
    /// Begins the names of the preferences that hold it.
    public const string Prefix = "EventFlown_";

    /// Copies of one game folder share what is in it, and count for themselves.
    static string KeyOf(EventData one) => $"{BeginningOf(HV_AsyncMultiplayer.Instance!.userName)}{one.league!.id}_{InstallationId.Place[..8]}";

    static string BeginningOf(string player) => $"{Prefix}{player}_";

    /// By whoever is logged in.
    public static FlownHere In(EventData one) => Read(KeyOf(one));

    static FlownHere Read(string key) => Prefs.GetText(key).Split(';') is [var game, var points, var arrived]
        ? new(game, EventWords.Number(points, 0), EventWords.Number(arrived, 0))
        : Anew;

    static FlownHere Anew => new($"{Guid.NewGuid():N}", 0, 0);

    /// What the services haven't confirmed yet.
    public double Waiting => Points - Arrived;

    public FlownHere With(double points, bool isBest) => Waiting <= 0 ? Anew with { Points = points }
        : isBest ? this with { Points = Math.Max(Points, points), Arrived = 0 }
        : this with { Points = Points + points };

    public void Keep(EventData one) => Prefs.Set(KeyOf(one), $"{Game};{EventWords.Text(Points)};{EventWords.Text(Arrived)}");

    public static void Forget(EventData one) => Prefs.Delete(KeyOf(one));

    /// What still waits for an answer goes on under the same count. Where something waits for both, each keeps his own.
    public static void TakeAlong(string former, string next)
    {
        foreach (var key in Prefs.AllKeys.Where(key => key.StartsWith(BeginningOf(former)) && Read(key).Waiting > 0).ToArray())
            if (BeginningOf(next) + key[BeginningOf(former).Length..] is var own && Read(own).Waiting <= 0)
            {
                Prefs.Set(own, Prefs.GetText(key));
                Prefs.Delete(key);
            }
    }
}
