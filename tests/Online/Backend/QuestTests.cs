/*
 * Checks how quests are fetched and how a player's progress in one is updated, against a fake
 * backend. The constructor gives each test its own backend and a progress record for that
 * backend's user, with a quest of which just the id and an old description are known. The tests
 * send updates through this record, then compare requests, events and what the record holds
 * afterwards.
 */
namespace Kestrova.Tests;

public sealed class QuestTests : IDisposable
{
    const string Id = "0123456789abcdef0123456789abcdef";
    /// <summary>
    /// The id is the one the constructor uses, so the answer concerns the same quest. Two closing
    /// braces in a row would end an insertion, hence the space between the last ones.
    /// </summary>
    const string Progress = $$"""
        {"status":"active","progress":{"kills":3.0},"completion_count":2,"quest":{"id":"{{Id}}","name":"First",
        "start_time":"2021-03-01 00:00:00 +02:00","criteria":[{"kills":"10"}]} }
        """;

    readonly FakeBackend backend = new();
    readonly BXUserQuestProgress first;

    /// <summary>
    /// Field initializers run before the constructor's body, so the backend already exists here.
    /// </summary>
    public QuestTests() => first = new(backend.User, new BXQuest { id = new(Id), description = "Old" });

    public void Dispose() => backend.Dispose();

    /// <summary>
    /// Leaving out the status asks for all, while an empty one sends no query. The ordered
    /// dictionary keeps kills before wins, as the expected text is compared with its order.
    /// </summary>
    [Fact]
    public void Players_take_on_quests() => backend.Check(
        new("GET quests", "OnQuestsListRetrieved", "OnQuestsListFailed",
            _ => BXManager.FetchAllQuests(TAG: FakeBackend.Tag), """ "quests":[] """),
        new("GET quests deleted=0", "OnQuestsListRetrieved", "OnQuestsListFailed",
            _ => BXManager.FetchAllQuests(deleted: false, FakeBackend.Tag), """ "quests":[] """),
        new("GET quests/guest/abc status=all", "OnUserQuestsListRetrieved", "OnUserQuestsListFailed",
            user => user.FetchQuests(TAG: FakeBackend.Tag), $"\"user_quests\":[{Progress}]"),
        new("GET quests/guest/abc", "OnUserQuestsListRetrieved", "OnUserQuestsListFailed",
            user => user.FetchQuests("", FakeBackend.Tag), """ "user_quests":[] """),
        new($"POST quests/{Id}/guest/abc status=in_progress", "OnUserQuestStatusUpdated", "OnUserQuestStatusUpdateFailed",
            _ => first.UpdateStatus("in_progress", FakeBackend.Tag), $"\"user_quest\":{Progress}"),
        new($"POST quests/{Id}/guest/abc/progress kills=12.5&wins=3", "OnUserQuestProgressUpdated", "OnUserQuestProgressUpdateFailed",
            _ => first.UpdateProgress(new OrderedDictionary<string, double> { ["kills"] = 12.5, ["wins"] = 3 }, FakeBackend.Tag),
            $"\"user_quest\":{Progress}"));

    [Fact]
    public void Counting_changes_the_players_own_record()
    {
        backend.AnswerFields = $"\"user_quest\":{Progress}";
        backend.CallAndCollectEvents(_ => first.UpdateStatus("active"));
        // A status update delivers its answer as another record and leaves the progress of this
        // one empty.
        Assert.NotEqual(first, backend.GetReceived<BXUserQuestProgress>());
        Assert.Empty(first.progress);

        // A progress update does write the answer into this record. It sends 1 but ends up with
        // the 3 of the answer, so the backend's count replaces the local one.
        backend.CallAndCollectEvents(_ => first.UpdateProgress(new Dictionary<string, double> { ["kills"] = 1 }));
        Assert.Equal("active", first.status);
        Assert.Equal(3, first.progress["kills"]);
        Assert.Equal(2, first.completion_count);
        // Times are turned into UTC: midnight on 1 March at +02:00 is 22:00 on 28 February.
        Assert.Equal(new DateTime(2021, 2, 28, 22, 0, 0), first.quest.start_time);
        Assert.Equal(default, first.quest.end_time);
        Assert.Equal("10", Assert.Single(first.quest.criteria)["kills"]);
    }

    [Fact]
    public void Nonsense_is_not_sent()
    {
        // The comparison heeds case, so "Active" is refused although "active" is allowed.
        Assert.Equal("status string 'Active' not one of complete, active, in_progress, inactive",
            Assert.Throws<ArgumentException>(() => first.UpdateStatus("Active")).Message);
        Assert.Equal("new progress map is empty",
            Assert.Throws<ArgumentException>(() => first.UpdateProgress(new Dictionary<string, double>())).Message);
        // Both refusals are thrown by the call itself, before a request is made.
        Assert.Empty(backend.Requests);
    }
}
