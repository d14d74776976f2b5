/*
 * Keeps a user's status and counts for one quest, filled from replies by update. UpdateStatus and
 * UpdateProgress send changes through BXManager: the first leaves this record as it is, the second
 * updates it from the reply.
 */
namespace Brevix;

/// <summary>A user's progress with a quest.</summary>
public sealed class BXUserQuestProgress(BXUser owner, BXQuest quest)
{
    public static readonly IReadOnlyList<string> VALID_STATUS_STRS = ["complete", "active", "in_progress", "inactive"];

    public readonly BXUser owner = owner;
    public BXQuest quest = quest;
    public string? status;

    /// <summary>The user's counts for the quest's criteria, by name.</summary>
    public readonly OrderedDictionary<string, double> progress = [];
    public long completion_count;

    internal BXUserQuestProgress(BXUser owner, JsonMap data) : this(owner, new BXQuest()) => update(data);

    public void update(JsonMap data)
    {
        // Status and quest are read before anything is assigned, so a malformed quest throws while
        // the record is still unchanged.
        var newStatus = data.GetNullable<string>("status");
        var newQuest = new BXQuest(data.Get<JsonMap>("quest"));
        completion_count = data.Find("completion_count", completion_count);
        data.ReadInto("progress", progress, (all, name) => all.Get<double>(name));
        status = newStatus;
        quest = newQuest;
    }

    public void UpdateStatus(string new_status, string? TAG = null)
    {
        // The match is exact: "Complete" throws here, before a request is built.
        if (!VALID_STATUS_STRS.Contains(new_status))
            throw new ArgumentException($"status string '{new_status}' not one of {string.Join(", ", VALID_STATUS_STRS)}");

        BXManager.UpdateUserQuestStatus(this, new_status, TAG);
    }

    public void UpdateProgress(IReadOnlyDictionary<string, double> new_progress, string? TAG = null) =>
        BXManager.UpdateUserQuestProgress(this, new_progress, TAG);
}
