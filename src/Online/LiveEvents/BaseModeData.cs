using Brevix;

namespace Kestrova;

/// <summary>How a live event looks and is played. Settings that an update leaves out stay as they were.</summary>
public abstract class BaseModeData
{
    int cost;
    int disc_cost = -1;

    /// <summary>The currency of the entry's price; Max for a free entry.</summary>
    public CurrencyType CurrencyType { get; private set; } = CurrencyType.Max;
    public bool IsDiscounted;
    public int Cost => IsDiscounted && disc_cost >= 0 ? disc_cost : cost;

    /// <summary>What a player must have to enter.</summary>
    public JsonMap? eligiblity { get; private set; }

    /// <summary>The name of the picture.</summary>
    public string bgName = "";

    /// <summary>The key of the mission.</summary>
    public string location = "";

    /// <summary>The key of a text.</summary>
    public string ChapterHeading = "";

    /// <summary>The key of a text.</summary>
    public string MissionBriefing = "";

    public string SceneName = "";
    public string SceneArtName = "";
    public string LightmapName = "";

    /// <summary>The address of a picture that replaces the shipped one.</summary>
    public string EventBanerURL = "";

    /// <summary>The event's name in analytics.</summary>
    public string EventConfig = "";
    public float ScoreMultiplier = 1;

    /// <summary>Seconds before the event's end in which nobody can enter any more.</summary>
    public double BufferTimeBeforeEventFinish;

    /// <summary>True if only the best flight counts; else the scores of all flights are added.</summary>
    public bool SubmittBestScore;

    public virtual void CopyFrom(JsonMap data)
    {
        if (data.GetValueOrDefault("cost") is JsonMap price)
            ReadPrice(price);

        if (data.HasValue("eligibility"))
            eligiblity = data["eligibility"] as JsonMap;

        if (data.GetValueOrDefault("res") is JsonMap pictures && pictures.HasValue("bg"))
            bgName = pictures.GetText("bg");

        location = Text("location", location);
        EventBanerURL = Text("EventBanerURL", EventBanerURL);
        EventConfig = Text("event_config_str", EventConfig);
        ChapterHeading = Text("ChapterHeading", ChapterHeading);
        MissionBriefing = Text("MissionBriefing", MissionBriefing);
        SceneName = Text("SceneName", SceneName);
        SceneArtName = Text("SceneArtName", SceneArtName);
        LightmapName = Text("LightmapName", LightmapName);
        if (data.HasValue("ScoreMultiplier"))
            ScoreMultiplier = (float)data.GetNumber("ScoreMultiplier", 1);   // an unreadable factor must not take all points away

        BufferTimeBeforeEventFinish = data.GetNumber("BufferTimeBeforeEventFinish", BufferTimeBeforeEventFinish);
        if (data.HasValue("IsBestScore"))
            SubmittBestScore = data.GetText("IsBestScore") == "1";

        string Text(string key, string defaultValue) => data.HasValue(key) ? data.GetText(key) : defaultValue;
    }

    void ReadPrice(JsonMap price)
    {
        cost = price.GetInt("qty", cost);
        disc_cost = price.GetInt("disc_qty", disc_cost);
        if (price.HasValue("curr"))
            CurrencyType = price.GetText("curr").ToLowerInvariant() switch
            {
                "gold" => CurrencyType.Premium,
                "cash" => CurrencyType.Standard,
                "battletokens" => CurrencyType.BattleTokens,
                "tickets" => CurrencyType.Tickets,
                _ => CurrencyType.Max,
            };
    }
}
