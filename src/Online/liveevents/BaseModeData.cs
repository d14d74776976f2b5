using Brevix;

namespace Kestrova;

/// How a live event looks and is played. Settings that a later version leaves out stay as they were.
public abstract class BaseModeData
{
    int cost, disc_cost = -1;

    /// The currency of the entry's price; Max for a free entry.
    public CurrencyType CurrencyType { get; private set; } = CurrencyType.Max;
    public bool IsDiscounted;
    public int Cost => IsDiscounted && disc_cost >= 0 ? disc_cost : cost;

    /// What a player must have to enter.
    public JsonMap? eligiblity { get; private set; }

    /// The name of the picture, and the key of the mission.
    public string bgName = "", location = "";

    /// Keys of the event's texts.
    public string ChapterHeading = "", MissionBriefing = "";

    public string SceneName = "", SceneArtName = "", LightmapName = "";

    /// The address of a picture that replaces the shipped one.
    public string EventBanerURL = "";

    /// The event's name in analytics.
    public string EventConfig = "";
    public float ScoreMultiplier = 1;

    /// Nobody can enter in the last seconds before the end; this is how many.
    public double BufferTimeBeforeEventFinish;

    /// True if only the best flight counts; else the scores of all flights are added.
    public bool SubmittBestScore;

    public virtual void CopyFrom(JsonMap data)
    {
        if (data.GetValueOrDefault("cost") is JsonMap price)
            ReadPrice(price);
        if (data.Has("eligibility"))
            eligiblity = data["eligibility"] as JsonMap;
        if (data.GetValueOrDefault("res") is JsonMap pictures && pictures.Has("bg"))
            bgName = pictures.Said("bg");
        (location, EventBanerURL, EventConfig) = (Text("location", location), Text("EventBanerURL", EventBanerURL), Text("event_config_str", EventConfig));
        (ChapterHeading, MissionBriefing) = (Text("ChapterHeading", ChapterHeading), Text("MissionBriefing", MissionBriefing));
        (SceneName, SceneArtName, LightmapName) = (Text("SceneName", SceneName), Text("SceneArtName", SceneArtName), Text("LightmapName", LightmapName));
        if (data.Has("ScoreMultiplier"))
            ScoreMultiplier = (float)data.Number("ScoreMultiplier", 1);   // an unreadable factor must not take all points away
        BufferTimeBeforeEventFinish = data.Number("BufferTimeBeforeEventFinish", BufferTimeBeforeEventFinish);
        if (data.Has("IsBestScore"))
            SubmittBestScore = data.Said("IsBestScore") == "1";

        string Text(string key, string before) => data.Has(key) ? data.Said(key) : before;
    }

    void ReadPrice(JsonMap price)
    {
        (cost, disc_cost) = (price.Whole("qty", cost), price.Whole("disc_qty", disc_cost));
        if (price.Has("curr"))
            CurrencyType = price.Said("curr").ToLowerInvariant() switch
            {
                "gold" => CurrencyType.Premium,
                "cash" => CurrencyType.Standard,
                "battletokens" => CurrencyType.BattleTokens,
                "tickets" => CurrencyType.Tickets,
                _ => CurrencyType.Max,
            };
    }
}
