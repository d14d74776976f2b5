using System.Text.Json.Nodes;
using Brevix;

namespace Kestrova;

/// <summary>The player's progress in the event. It is kept in the profile, so every machine has it.</summary>
public sealed partial class EventData
{
    /// <summary>Raised with the rewards just reached, and the index of the last reached reward, before and now.</summary>
    public static readonly Signal<EventData, List<RwdData>, int, int> OnProgressLimitCrossed = new();

    /// <summary>The player's score on the board for progress rewards, not on the ranked one; -1 when unknown.</summary>
    public double score { get; private set; } = -1;

    /// <summary>The player's rank on the board for progress rewards, not on the ranked one; -1 when unknown.</summary>
    public double rank { get; private set; } = -1;

    /// <summary>The index of the last progress reward that the player has reached; -1 for none, and after their score has fallen.</summary>
    public int progressRewardIndex { get; private set; } = -1;

    public void SaveProgress()
    {
        if (league is null)
            return;

        var data = new JsonObject
        {
            ["score"] = score, ["rank"] = rank, ["index"] = progressRewardIndex, ["paid"] = IsPaidOnce ? 1 : 0,
            ["rankScore"] = rankScore, ["StoryPopupShown"] = bStoryPopupShown ? 1 : 0,
        };
        if (selectedGroup != "")
            data["group"] = selectedGroup;

        HV_Player.Current?.UpdateExistingEventsData(league.id, $"{(int)mode}~{data.ToJsonString()}", "", selectedGroup);
    }

    /// <summary>Reads what SaveProgress wrote. Unreadable values count as missing.</summary>
    public void Restore(string text)
    {
        if (text.Split('~', 2, StringSplitOptions.TrimEntries) is not [var kind, { Length: > 0 } body])
            return;

        bIsPlayed = true;
        if (WireJson.Read(body) is not { Count: > 0 } data)
            return;

        selectedGroup = data.HasValue("group") ? data.GetText("group") : selectedGroup;
        bStoryPopupShown = data.GetText("StoryPopupShown") == "1";
        IsPaidOnce = data.GetText("paid") == "1";
        if (progressRewards.Count > 0)
        {
            score = data.GetNumber("score", -1);
            rank = data.GetNumber("rank", -1);
            progressRewardIndex = (int)data.GetNumber("index", -1);
        }

        if (kind is "0" or "1" or "2")   // all modes but PVP_EVENT
            rankScore = data.GetNumber("rankScore", -1);
    }

    /// <summary>Reports all rewards between the old score and the new one. Without an old score, reports only the highest.</summary>
    public void UpdateProgress(double you_rank, double you_score)
    {
        if (progressRewards.Count == 0 || you_score == -1 || you_score == score)
            return;

        var previousStep = FindReachedStep(rank, score);
        var reachedStep = FindReachedStep(you_rank, you_score);
        var crossed = FindCrossedRewards(you_score, previousStep, reachedStep);
        progressRewardIndex = you_score > score ? reachedStep : -1;
        score = you_score;
        rank = you_rank;
        SaveProgress();
        if (crossed.Count > 0)
            OnProgressLimitCrossed.Raise(this, crossed, previousStep, reachedStep);
    }

    List<RwdData> FindCrossedRewards(double newScore, int previousStep, int reachedStep)
    {
        if (newScore <= score || reachedStep < 0 || reachedStep == previousStep)
            return [];

        if (score < 0)
            return [progressRewards[reachedStep]];

        return progressRewards.Skip(previousStep + 1).Take(reachedStep - previousStep).ToList();
    }

    int FindReachedStep(double rank, double score) => progressRewards.FindLastIndex(rule => rule.IsEligible(rank, score, totalEntries: -1));
}
