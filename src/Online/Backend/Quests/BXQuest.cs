namespace Brevix;

/// <summary>A task that the backend sets. The game's designers decide what its criteria and rewards mean.</summary>
public sealed class BXQuest
{
    public Guid id;
    public string? name;
    public string? description;
    public string? image_url;
    public string? quest_type;
    public string? eligibility;
    public string? rewards;

    /// <summary>In UTC; DateTime.MinValue when there is none.</summary>
    public DateTime start_time;

    /// <summary>In UTC; DateTime.MinValue when there is none.</summary>
    public DateTime end_time;
    public readonly List<IReadOnlyDictionary<string, string?>> criteria = [];
    public bool repeatable;
    public bool deleted;

    public BXQuest() { }

    public BXQuest(JsonMap data) => update(data);

    /// <summary>Members that the reply lacks stay as they are.</summary>
    public void update(JsonMap data)
    {
        id = Guid.Parse(data.Get<string>("id"));
        name = data.GetNullable<string>("name");
        description = data.Find("description", description);
        image_url = data.Find("image_url", image_url);
        eligibility = data.Find("eligibility", eligibility);
        rewards = data.Find("rewards", rewards);
        quest_type = data.Find("quest_type", quest_type);
        start_time = Timer.FindDate(data, "start_time") ?? start_time;
        end_time = Timer.FindDate(data, "end_time") ?? end_time;
        repeatable = data.Find("repeatable", repeatable);
        deleted = data.Find("deleted", deleted);
        if (!data.HasValue("criteria"))
            return;

        var read = data.GetList<JsonMap>("criteria").ConvertAll(criterion => new OrderedDictionary<string, string?>(criterion.MembersAsText));
        criteria.Clear();
        criteria.AddRange(read);
    }
}
