using HVPlugins;

namespace Kestrova;

/// <summary>
/// The points that this game has brought to an event, kept until the event is over. The services count by this total: a flight that is sent
/// again adds nothing, and flights from other machines count, too. Once everything has arrived, the total starts again at 0 under a new
/// id, so that nothing is missing when an older copy of the files is restored.
/// </summary>
sealed record EventFlightPoints(string Game, double Points, double Arrived)
{
    /// <summary>The preferences that keep these points have names that begin with this.</summary>
    public const string Prefix = "EventFlown_";

    /// <summary>Includes the installation's place, since copies of a game's folder have the same preferences, but must count separately.</summary>
    static string KeyOf(EventData liveEvent) => $"{BeginningOf(HV_AsyncMultiplayer.Instance!.userName)}{liveEvent.league!.id}_{InstallationId.FolderHash[..8]}";

    static string BeginningOf(string player) => $"{Prefix}{player}_";

    /// <summary>The logged-in player's points in an event.</summary>
    public static EventFlightPoints Load(EventData liveEvent) => Read(KeyOf(liveEvent));

    static EventFlightPoints Read(string key) => Prefs.GetText(key).Split(';') is [var game, var points, var arrived]
        ? new(game, EventWords.Number(points, 0), EventWords.Number(arrived, 0))
        : Anew;

    static EventFlightPoints Anew => new($"{Guid.NewGuid():N}", 0, 0);

    /// <summary>The points that the services haven't confirmed yet.</summary>
    public double Waiting => Points - Arrived;

    public EventFlightPoints AddPoints(double points, bool isBest)
    {
        if (Waiting <= 0)
            return Anew with { Points = points };

        if (isBest)
            return this with { Points = Math.Max(Points, points), Arrived = 0 };

        return this with { Points = Points + points };
    }

    public void Save(EventData liveEvent) => Prefs.Set(KeyOf(liveEvent), $"{Game};{EventWords.Text(Points)};{EventWords.Text(Arrived)}");

    public static void Forget(EventData liveEvent) => Prefs.Delete(KeyOf(liveEvent));

    /// <summary>Moves points that aren't confirmed yet to the player's next login, with the same id. If both logins have some, each keeps its own.</summary>
    public static void TakeAlong(string former, string next)
    {
        foreach (var key in Prefs.AllKeys.Where(key => key.StartsWith(BeginningOf(former)) && Read(key).Waiting > 0).ToArray())
        {
            var newKey = BeginningOf(next) + key[BeginningOf(former).Length..];
            if (Read(newKey).Waiting > 0)
                continue;

            Prefs.Set(newKey, Prefs.GetText(key));
            Prefs.Delete(key);
        }
    }
}
