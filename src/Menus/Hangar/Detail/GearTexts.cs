namespace Kestrova;

/// <summary>What screens say about a drone or a weapon.</summary>
static class GearTexts
{
    static string Translate(string key) => LocalizationPlatform.GetTranslatedText(key);

    public static string FormatNumber(float value) => value.ToString("0.##", LocalizationPlatform.Numbers);

    /// <summary>Fills a text with the name of a drone or a weapon ("{0}") and, if it has one, with a second part ("{1}").</summary>
    public static string FillName(string key, GearStaticData gear, string more = "") =>
        LocalizationPlatform.FormatText(key, Translate(gear.nameKey), more);

    /// <summary>How good it is, and how good it can become.</summary>
    public static string FormatRating(this GearStaticData gear) => gear.IsOwned
        ? LocalizationPlatform.FormatText("L_WithRating", FormatNumber(gear.CurrentRating), FormatNumber(gear.MaxRating))
        : LocalizationPlatform.FormatText("L_MaxWith", FormatNumber(gear.MaxRating));

    /// <summary>"1.5 of 3.5", beside a star.</summary>
    public static string FormatShortRating(this GearStaticData gear) =>
        LocalizationPlatform.FormatText("Label_Of", FormatNumber(gear.CurrentRating), FormatNumber(gear.MaxRating));

    /// <summary>The chapters in which it may be used; empty when that is all of them.</summary>
    public static string FormatUsableChapters(this GearStaticData gear)
    {
        if (gear is { minTier: <= (int)eCampaignType.Tier_1, maxTier: >= (int)eCampaignType.Tier_9 })
            return "";

        var last = gear.minTier == gear.maxTier ? "" : $"-{gear.maxTier}";
        return $"{Translate("Label_Chapter")} {gear.minTier}{last}";
    }

    public static string FormatRatingAndChapters(this GearStaticData gear) =>
        gear.FormatUsableChapters() is { Length: > 0 } chapters ? $"{gear.FormatRating()} · {chapters}" : gear.FormatRating();

    /// <summary>"Cannon › Hornet 25"</summary>
    public static string FormatHeading(this GearStaticData gear) =>
        $"{Translate(gear is WeaponStaticData weapon ? $"Label_{weapon.type}" : "Label_Rudid")} › {Translate(gear.nameKey)}";

    public static string GetPicturePath(this GearStaticData gear) =>
        (gear is RudidStaticData ? "RudidThumbnails/" : "WeaponThumbnails/") + gear.TextureName;
}
