using Brevix;

namespace Kestrova;

/// <summary>A clan's scores.</summary>
public sealed class HV_ClanProfileScores : HV_ScoreTable
{
    public string id = "";
    public string name = "";
    public string shortName = "";
    public string country = "";

    /// <summary>Null when the clan has no scores yet.</summary>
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
        string Text(string key) => WireJson.TextOf(clan.attributes.GetValueOrDefault(key)) ?? "";
        id = clan.IdToString();
        name = clan.name ?? "";
        shortName = clan.attributes.HasValue("shortName") ? Text("shortName") : shortName;
        country = clan.attributes.HasValue("country") ? Text("country") : country;
        CopyAllScores(Text, clan.scores);
    }

    /// <summary>Copies the scores under the game's names for them.</summary>
    public void CopyTo(BXGroupProfileScores to)
    {
        to.scores.Clear();
        foreach (var (score, gameName) in integerScoreNames)
            to.scores[gameName] = (int)this[score];

        foreach (var score in fractionalScoreNames.Except(["latitude", "longitude"]))
            to.scores[score] = this[score];
    }
}
