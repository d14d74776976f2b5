/*
 * Carries a clan's scores between two backend shapes: CopyFrom reads a user group into the
 * inherited score table, and CopyTo writes that table out under the game's names. Create wraps
 * CopyFrom for a clan that may be null or without scores.
 */
using Brevix;

namespace Kestrova;

/// A clan's scores.
public sealed class HV_ClanProfileScores : HV_ScoreTable
{
    public string id = "", name = "", shortName = "", country = "";

    /// Null when the clan has no scores yet.
    public static HV_ClanProfileScores? Create(BXUserGroup? clan)
    {
        if (clan is not { scores.scores.Count: > 0 })
            return null;
        var scores = new HV_ClanProfileScores();
        scores.CopyFrom(clan);
        return scores;
    }

    public void CopyFrom(BXUserGroup clan)
    {
        // A missing short name or country leaves the old one standing, whereas id and name are
        // replaced each time.
        string Text(string key) => WireJson.TextOf(clan.attributes.GetValueOrDefault(key)) ?? "";
        (id, name) = (clan.IdToString(), clan.name ?? "");
        (shortName, country) = (clan.attributes.Has("shortName") ? Text("shortName") : shortName, clan.attributes.Has("country") ? Text("country") : country);
        CopyScores(Text, clan.scores);
    }

    /// Copies the scores under the game's names for them.
    public void CopyTo(BXGroupProfileScores to)
    {
        // Emptied first, so that no score of an earlier copy lingers.
        to.scores.Clear();
        foreach (var (score, member) in whole)
            to.scores[member] = (int)this[score];
        foreach (var score in fractions.Except(["latitude", "longitude"]))
            to.scores[score] = this[score];
    }
}
