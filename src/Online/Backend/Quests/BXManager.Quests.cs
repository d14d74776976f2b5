namespace Brevix;

public sealed partial class BXManager
{
    public static void FetchAllQuests(bool? deleted = null, string? TAG = null) =>
        BXRequest.Get($"quests", TAG).Add("deleted", deleted).Send(Events.Quests.OnQuestsListFailed, reply =>
        {
            var quests = reply.GetList<JsonMap>("quests").ConvertAll(data => new BXQuest(data));
            return () => Events.Quests.OnQuestsListRetrieved.Raise(quests, TAG);
        });

    public static void FetchUserQuests(BXUser owner, string? quest_status = "all", string? TAG = null) =>
        BXRequest.Get($"quests/{owner}", TAG)
            .Add("status", string.IsNullOrEmpty(quest_status) ? null : quest_status)
            .Send(Events.Quests.OnUserQuestsListFailed, reply =>
            {
                var quests = reply.GetList<JsonMap>("user_quests").ConvertAll(data => new BXUserQuestProgress(owner, data));
                return () => Events.Quests.OnUserQuestsListRetrieved.Raise(quests, TAG);
            });

    /// <summary>Changes a quest's status. <paramref name="map"/> is the record of the user's progress; it stays as it is.</summary>
    public static void UpdateUserQuestStatus(BXUserQuestProgress map, string new_status, string? TAG = null) =>
        UpdateUserQuestStatus(map.owner, map.quest, new_status, TAG);

    /// <summary>Changes a quest's status. The event has a new record; records that the game holds stay as they are.</summary>
    public static void UpdateUserQuestStatus(BXUser owner, BXQuest quest, string new_status, string? TAG = null) =>
        BXRequest.Post($"quests/{quest.id}/{owner}", TAG)
            .Add("status", new_status)
            .Send(Events.Quests.OnUserQuestStatusUpdateFailed, reply =>
            {
                var progress = new BXUserQuestProgress(owner, reply.Get<JsonMap>("user_quest"));
                return () => Events.Quests.OnUserQuestStatusUpdated.Raise(progress, TAG);
            });

    /// <summary>Sends new counts for a quest's criteria. The reply updates <paramref name="map"/>, the record of the user's progress.</summary>
    public static void UpdateUserQuestProgress(BXUserQuestProgress map, IReadOnlyDictionary<string, double> new_progress,
        string? TAG = null)
    {
        if (new_progress.Count == 0)
            throw new ArgumentException("new progress map is empty");

        var request = BXRequest.Post($"quests/{map.quest.id}/{map.owner}/progress", TAG);
        foreach (var (counter, value) in new_progress)
            request.Add(counter, value);

        request.Send(Events.Quests.OnUserQuestProgressUpdateFailed, reply =>
        {
            map.update(reply.Get<JsonMap>("user_quest"));
            return () => Events.Quests.OnUserQuestProgressUpdated.Raise(map, TAG);
        });
    }
}
