using Brevix;

namespace Kestrova;

/// <summary>What the player sees of a league's board: their own row, the best, their friends, and the rows around their own.</summary>
public sealed class HV_GameScores
{
    /// <summary>The id of the board.</summary>
    public string id = "";
    public HV_GameScore? you;
    public readonly List<HV_GameScore> global = [];
    public readonly List<HV_GameScore> friends = [];
    public readonly List<HV_GameScore> nearBy = [];

    /// <summary>The number of all entries on the board; -1 when unknown.</summary>
    public long totalEntries = -1;

    /// <summary>The sum of all scores on the board; -1 when unknown.</summary>
    public double totalScore = -1;
    public bool bIsClanBased;

    public void PopulateYou(LBEntry? ownEntry, long totalEntries, double totalScore)
    {
        if (HV_GameScore.Create(ownEntry, totalEntries, totalScore) is not { } row)
            return;

        row.id = id;
        you = row;
    }

    /// <summary>Adds a page's rows to one of the lists.</summary>
    public void Populate(List<HV_GameScore> rows, BXLeaderboard? board)
    {
        foreach (var entry in board?.entries ?? [])
        {
            var row = HV_GameScore.Create(entry, board!.total_entries, board.total_score)!;
            row.id = string.IsNullOrEmpty(board.lb_id) ? id : board.lb_id;
            bIsClanBased |= row.IsClanBased;
            rows.Add(row);
            if (you is { id: "" })
                you.id = row.id;
        }

        var clan = HV_Player.Current?.clan;
        if (clan != null && bIsClanBased && you is { IsClanBased: false } && HV_Player.IsMe(you.userName))
            you.BecomeClan(clan.name, clan.id);
    }

    public void UpdateProfileScores(HV_ProfileScores? scores, string lb_id)
    {
        foreach (var row in global.Concat(friends).Concat(nearBy).Prepend(you))
            row?.UpdateProfileScores(scores, lb_id);
    }

    public void Clear()
    {
        totalEntries = -1;
        totalScore = -1;
        you = null;
        Array.ForEach([global, friends, nearBy], rows => rows.Clear());
    }
}
