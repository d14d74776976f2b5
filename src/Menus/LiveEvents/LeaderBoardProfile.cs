namespace Kestrova;

/// <summary>Builds a player's card or row on a leaderboard.</summary>
static class LeaderBoardProfile
{
    const int EmblemCount = 6;

    /// <summary>The player's emblem, always in the same colours.</summary>
    static void AddEmblem(SceneObject o, HV_GameScore entry, float size) =>
        o.Emblem(Icons.Find(entry.picUrl) is null ? "drone" : entry.picUrl, entry.userName.Sum(letter => letter) % EmblemCount, size);

    /// <summary>The player's name as it was typed.</summary>
    public static string NameOf(HV_GameScore entry) => Utility.EscapeName(entry.name == "" ? entry.userName : entry.name);

    static void AddName(SceneObject o, HV_GameScore entry, bool isYou)
    {
        var line = o.Row(12, justify: Align.Centre);
        if (entry.country is { Length: 2 } country)
            line.Country(country.ToUpperInvariant());

        line.Text(NameOf(entry), Font.Emphasis).Named("Name");
        if (isYou)
            line.YouTag();
    }

    /// <summary>Shows by how many places a player has moved.</summary>
    public static SceneObject Movement(this SceneObject o, long places)
    {
        var moved = o.Row(6).Named("Moved");
        if (places == 0)
            return moved;

        moved.Icon(places > 0 ? "arrow-up" : "arrow-down", 20, places > 0 ? Look.Good : Look.MutedText);
        moved.Text(EventTexts.FormatAmount(Math.Abs(places)), Font.Small, places > 0 ? Look.Good : Look.MutedText);
        return moved;
    }

    public static void BuildCard(SceneObject o, HV_GameScore entry, RwdData? prize, bool isYou)
    {
        var card = o.Column(6, Align.Centre, Align.Centre).Named($"Place{entry.rank}").Pad(12, 12);
        card.Add<Plate>(plate => plate.Colour = isYou ? Look.Amber : null);
        card.Text($"{entry.rank}", Font.Title, Look.SecondaryText).IgnoreLayout().Left(28).Top(14);
        card.Movement(entry.delta ?? 0).IgnoreLayout().Right(20).Top(24);
        AddEmblem(card, entry, 92);
        AddName(card, entry, isYou);
        card.Text(EventTexts.FormatAmount(entry.score), Font.Large);
        if (prize != null)
            card.Rewards(prize.rewards);
    }

    public static void BuildRow(SceneObject o, HV_GameScore entry, bool isYou)
    {
        var row = o.EmptyButton($"Place{entry.rank}").Height(66);
        row.CatchesPointer = false;
        row.IsChosen = isYou;
        var line = row.Owner.Row(20).Fill().Pad(24, 0);
        line.Text(EventTexts.FormatAmount(entry.rank), Font.Emphasis, Look.SecondaryText).Width(70);
        line.Movement(entry.delta ?? 0).Width(70);
        AddEmblem(line, entry, 48);
        AddName(line, entry, isYou);
        line.FlexibleSpace();
        line.Text(EventTexts.FormatAmount(entry.score), Font.Emphasis).Named("Score");
    }
}
