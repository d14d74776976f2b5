namespace Brevix;

/// A task that the backend sets. The game's designers decide what its criteria and rewards mean.
public sealed class BXQuest
{
    public Guid id;
    public string? name, description, image_url, quest_type, eligibility, rewards;

    /// In UTC; DateTime.MinValue when there is none.
    public DateTime start_time, end_time;
    public readonly List<IReadOnlyDictionary<string, string?>> criteria = [];
    public bool repeatable, deleted;

    public BXQuest() { }

    public BXQuest(JsonMap data) => update(data);

    /// Members that the reply lacks stay as they are.
    public void update(JsonMap data)
    {
        (id, name) = (Guid.Parse(data.Get<string>("id")), data.GetOrNull<string>("name"));
        (description, image_url) = (data.Find("description", description), data.Find("image_url", image_url));
        (eligibility, rewards) = (data.Find("eligibility", eligibility), data.Find("rewards", rewards));
        quest_type = data.Find("quest_type", quest_type);
        (start_time, end_time) = (Date(data, "start_time", start_time), Date(data, "end_time", end_time));
        (repeatable, deleted) = (data.Find("repeatable", repeatable), data.Find("deleted", deleted));
        if (!data.Has("criteria"))
            return;
        var read = data.All<JsonMap>("criteria").ConvertAll(one => new OrderedDictionary<string, string?>(one.Texts));
        criteria.Clear();
        criteria.AddRange(read);
    }

    static DateTime Date(JsonMap data, string name, DateTime otherwise) =>
        data.Find<string>(name) is { } text ? Timer.Read(text) : otherwise;
}
