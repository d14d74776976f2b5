namespace Kestrova;

/// <summary>
/// The points that this game has brought to an event, kept until the event is over. The services count by this total: a flight that is sent
/// again adds nothing, and flights from other machines count, too. Once everything has arrived, the total starts again at 0 under a new
/// id, so that nothing is missing when an older copy of the files is restored.
/// </summary>
sealed record EventFlightPoints(string PointsTotalId, double Points, double ConfirmedPoints)
{
    /// <summary>The preferences that keep these points have names that begin with this.</summary>
    public const string Prefix = "EventFlown_";

    /// <summary>Includes a hash of the game's folder: a copied folder has the same preferences, but must count separately.</summary>
    static string KeyOf(EventData liveEvent) => $"{GetPlayerPrefix(HV_AsyncMultiplayer.Instance!.userName)}{liveEvent.league!.id}_{InstallationId.FolderHash[..8]}";

    static string GetPlayerPrefix(string player) => $"{Prefix}{player}_";

    /// <summary>The logged-in player's points in an event.</summary>
    public static EventFlightPoints Load(EventData liveEvent) => Read(KeyOf(liveEvent));

    static EventFlightPoints Read(string key) => Prefs.GetText(key).Split(';') is [var pointsTotalId, var points, var confirmedPoints]
        ? new(pointsTotalId, EventNumbers.ParseNumber(points, 0), EventNumbers.ParseNumber(confirmedPoints, 0))
        : StartNewTotal();

    static EventFlightPoints StartNewTotal() => new($"{Guid.NewGuid():N}", 0, 0);

    /// <summary>The points that the services haven't confirmed yet.</summary>
    public double UnconfirmedPoints => Points - ConfirmedPoints;

    public EventFlightPoints AddPoints(double points, bool countsOnlyBestFlight)
    {
        if (UnconfirmedPoints <= 0)
            return StartNewTotal() with { Points = points };

        if (countsOnlyBestFlight)
            return this with { Points = Math.Max(Points, points) };

        return this with { Points = Points + points };
    }

    public void Save(EventData liveEvent) => Prefs.Set(KeyOf(liveEvent), $"{PointsTotalId};{EventNumbers.FormatNumber(Points)};{EventNumbers.FormatNumber(ConfirmedPoints)}");

    public static void Forget(EventData liveEvent) => Prefs.Delete(KeyOf(liveEvent));

    /// <summary>Moves points that aren't confirmed yet to the player's next login, with the same id. If both logins have some, each keeps its own.</summary>
    public static void MoveToLogin(string former, string next)
    {
        foreach (var key in Prefs.AllKeys.Where(key => key.StartsWith(GetPlayerPrefix(former)) && Read(key).UnconfirmedPoints > 0).ToArray())
        {
            var newKey = GetPlayerPrefix(next) + key[GetPlayerPrefix(former).Length..];
            if (Read(newKey).UnconfirmedPoints > 0)
                continue;

            Prefs.Set(newKey, Prefs.GetText(key));
            Prefs.Delete(key);
        }
    }
}
