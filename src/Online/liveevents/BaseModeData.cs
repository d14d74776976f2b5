using Brevix;

namespace Kestrova;

/// How a live event looks and is played. What a later version of it leaves out stays as it was.
public abstract class BaseModeData
{
    int cost, disc_cost = -1;

    /// The entry; Max when it takes nothing.
    public CurrencyType CurrencyType { get; private set; } = CurrencyType.Max;
    public bool IsDiscounted;
    public int Cost => IsDiscounted && disc_cost >= 0 ? disc_cost : cost;

    /// What a player needs for it.
    public JsonMap? eligiblity { get; private set; }

    /// The picture, and the key of the mission.
    public string bgName = "", location = "";

    /// Keys of its texts.
    public string ChapterHeading = "", MissionBriefing = "";

    public string SceneName = "", SceneArtName = "", LightmapName = "";

    /// A picture from the network in place of the shipped one.
    public string EventBanerURL = "";

    /// Its name in reports.
    public string EventConfig = "";
    public float ScoreMultiplier = 1;

    /// So many seconds before the end nobody may enter any more.
    public double BufferTimeBeforeEventFinish;

    /// Only the best flight counts; else all together do.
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
            ScoreMultiplier = (float)data.Number("ScoreMultiplier", 1);   // a factor that can't be read must not take all points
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
