using System.Globalization;

namespace Kestrova;

/// What screens say about a drone or a weapon.
static class GearTexts
{
    static string Text(string key) => LocalizationPlatform.GetTranslatedText(key);

    public static string Number(float rating) => rating.ToString(CultureInfo.InvariantCulture);

    /// A text with the name of a drone or a weapon in it, and more.
    public static string About(string key, GearStaticData gear, string more = "") =>
        Text(key).Fill(Text(gear.nameKey), more);

    /// How good it is, and how good it can become.
    public static string Rating(this GearStaticData gear) => gear.IsOwned
        ? Text("L_WithRating").Fill(Number(gear.CurrentRating), Number(gear.MaxRating))
        : Text("L_MaxWith").Fill(Number(gear.MaxRating));

    static string Range(GearStaticData gear) =>
        gear.minTier == gear.maxTier ? $"{gear.minTier}" : $"{gear.minTier}-{gear.maxTier}";

    public static string Tiers(this GearStaticData gear) => $"{Text("L_Tier")} {Range(gear)}";
    public static string Chapters(this GearStaticData gear) => $"{Text("Label_Chapter")} {Range(gear)}";
    public static string ChapterNumbers(this GearStaticData gear) => Range(gear);

    /// "Cannon › Hornet 25"
    public static string Heading(this GearStaticData gear) =>
        $"{Text(gear is WeaponStaticData weapon ? $"Label_{weapon.type}" : "Label_Rudid")} › {Text(gear.nameKey)}";

    public static string Picture(this GearStaticData gear) =>
        (gear is RudidStaticData ? "RudidThumbnails/" : "WeaponThumbnails/") + gear.TextureName;
}
