namespace Kestrova;

/// <summary>Rewards as the player reads them.</summary>
public static class CalendarTexts
{
    /// <summary>"800 cash, 5 gold, air strike"</summary>
    public static string FormatList(IEnumerable<RewardItem> goods) => string.Join(", ", goods.Select(item =>
        LocalizationPlatform.GetTranslatedText($"Amount_{item._itemName}", "") is { Length: > 0 } text
            ? text.Fill(Utility.FormatAmount(item._quantity))
            : UGUI.GetRewardName(item._type, item._itemName)));

    /// <summary>A short text for a reward: the amount, or the name of what isn't counted.</summary>
    public static string FormatShort(RewardItem item) => item is CurrencyRewardItem or EnergyRewardItem
        ? Utility.FormatAmount(item._quantity)
        : LocalizationPlatform.GetTranslatedText($"Short_{item._itemName}", UGUI.GetRewardName(item._type, item._itemName));
}
