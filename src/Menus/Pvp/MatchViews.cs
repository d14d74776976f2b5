namespace Kestrova;

/// <summary>Parts that several screens of matches use.</summary>
static class MatchViews
{
    /// <summary>A time as "1:05"; a dash for a player who has begun no challenge.</summary>
    public static string FormatClock(double seconds) => seconds < int.MaxValue ? $"{(int)seconds / 60}:{(int)seconds % 60:00}" : "–";

    public static void Emblem(this SceneObject row, PVP_PlayerDetails player, float size) =>
        row.Box("Emblem").Size(size, size).Add<Image>(image => image.Picture = player.picture ?? Kestrova.Emblem.Find(player.picUrl, player.an));

    /// <summary>A player's emblem, country and name.</summary>
    public static SceneObject Pilot(this SceneObject o, PVP_PlayerDetails player, float size)
    {
        var row = o.Row(size / 4).Named("Pilot");
        row.Emblem(player, size);
        if (player.ctry is { Length: 2 } country)
            row.Country(country.ToUpperInvariant());

        row.Text(Utility.EscapeName(player.name), Font.Emphasis).Named("Name");
        return row;
    }

    /// <summary>The player's place, mission and number of won challenges, in large letters.</summary>
    public static void Outcome(this SceneObject column)
    {
        var match = PVP_ChallengesManager.Self;
        var me = PVP_ChallengesManager.Self.MultiplayerData.MyPlayerScoreData;
        column.Text($"Match_Place{match.MultiplayerData.GetPlayerRank(me?.an ?? 0)}", Font.Huge).Named("Outcome");
        var mission = LocalizationPlatform.GetTranslatedText(StaticDataFinder.GetMission(match.MissionKey)?.nameKey ?? "");
        var victories = LocalizationPlatform.FormatText("Prize_Won", $"{me?.cc ?? 0}", $"{match.NumberOfChallenges}");
        column.Text($"{mission}. {victories}", new(26, Weight.Medium), Look.SecondaryText);
    }

    public static string FormatTitle(this PVP_ChallengesData challenge) => challenge.AchievementData is { } record
        ? LocalizationPlatform.FormatText(record.name, $"{record.primaryEventCondition?.target}") : "";

    public static string GetIcon(this PVP_ChallengesData challenge)
    {
        var target = Utility.ParseEnum(UnitType.None, challenge.AchievementData?.targetType ?? "");
        return Utility.GetSpriteType(target) ?? (TypeInfoScript.IsVehicle(target) ? "truck" : "soldier");
    }
}
