namespace Kestrova;

/// What the screens after a match share.
static class MatchViews
{
    public static string Say(string key, params ReadOnlySpan<string> values) => LocalizationPlatform.GetTranslatedText(key).Fill(values);

    /// Somebody's emblem, country and name.
    public static SceneObject Pilot(this SceneObject o, PVP_PlayerDetails who, float size)
    {
        var row = o.Row(size / 4).Named("Pilot");
        row.Box("Emblem").Size(size, size).Add<Image>(image => image.Picture = who.picture ?? Emblem.Find(who.picUrl, who.an));
        if (who.ctry is { Length: 2 } country)
            row.Country(country.ToUpperInvariant());
        row.Text(Utility.ShownName(who.name), Font.Value).Named("Name");
        return row;
    }

    /// How it ended for the player, as large as it is important.
    public static void Outcome(this SceneObject column)
    {
        var (match, me) = (PVP_ChallengesManager.Self, PVP_ChallengesManager.Self.MultiplayerData.MyPlayerScoreData);
        column.Text($"Match_Place{match.MultiplayerData.GetPlayerRank(me?.an ?? 0)}", Font.Result).Named("Outcome");
        column.Text(Say("Prize_Won", $"{me?.cc ?? 0}", $"{match.NumberOfChallenges}"), new(26, Weight.Medium), Look.Text2);
    }
}
