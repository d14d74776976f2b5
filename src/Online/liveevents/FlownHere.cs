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
    static string KeyOf(EventData one, string? player) =>
        $"{Prefix}{player ?? HV_AsyncMultiplayer.Instance!.userName}_{one.league!.id}_{InstallationId.Place[..8]}";

    /// By whoever is logged in, unless somebody is named.
    public static FlownHere In(EventData one, string? player = null) => Prefs.GetText(KeyOf(one, player)).Split(';') is [var game, var points, var arrived]
        ? new(game, EventWords.Number(points, 0), EventWords.Number(arrived, 0))
        : Anew;

    static FlownHere Anew => new($"{Guid.NewGuid():N}", 0, 0);

    /// What the services haven't confirmed yet.
    public double Waiting => Points - Arrived;

    public FlownHere With(double points, bool isBest) => Waiting <= 0 ? Anew with { Points = points }
        : isBest ? this with { Points = Math.Max(Points, points), Arrived = 0 }
        : this with { Points = Points + points };

    public void Keep(EventData one, string? player = null) => Prefs.Set(KeyOf(one, player), $"{Game};{EventWords.Text(Points)};{EventWords.Text(Arrived)}");

    public static void Forget(EventData one) => Prefs.Delete(KeyOf(one, null));
}
