namespace Kestrova;

/// <summary>Helpers of the game's screens: pictures and names of what can be won or bought, prices, and the popups of the player's agreement.</summary>
public static partial class UGUI
{
    /// <summary>Asks screens to darken or clear what lies behind them. Nothing raises or hears it.</summary>
    public static readonly Signal<bool> OnEnableBG = new();

    /// <summary>The window's width, compared with a window of 4:3.</summary>
    public static float canvasRatioValue => Screen.Width * 3f / (Screen.Height * 4f);

    /// <summary>The factor on the size of cards: the window's width against 4:3, reduced in wide windows. 16:9 gives 1.2.</summary>
    public static float scaleRatio => canvasRatioValue * (canvasRatioValue switch
    {
        <= 1 => 1,
        <= 1.2f => 0.95f,
        <= 1.4f => 0.9f,
        < 1.5f => 0.8f,
        _ => 0.7f,
    });

    /// <summary>Whether the cards are wider than the part of them that is seen.</summary>
    public static bool ChangeHorizontalPivot(Rectangle viewPort, Rectangle container) => container.Size.X > viewPort.Size.X;

    /// <summary>The glow around what was chosen.</summary>
    public static void playBorderFadeAnimation(PlayTweenAnimation? fadeObj)
    {
        fadeObj?.Owner.Active = true;
        fadeObj?.DoPlay();
    }

    public static void CloseBorderFadeAnimation(PlayTweenAnimation? fadeObj) => fadeObj?.Owner.Active = false;

    /// <summary>Whether the container is wider than the frame around its viewport, so that it has to scroll.</summary>
    public static bool IsScrollectActive(Rectangle container, Rectangle viewPort) =>
        viewPort.Owner.Parent?.Get<Rectangle>() is { } frame && container.Size.X > frame.Size.X;

    /// <summary>A small picture for lists. <paramref name="name"/> is the key of a drone, weapon or gift.</summary>
    public static Picture? GetTextureIcon(ContentItemType type, string name) => type switch
    {
        ContentItemType.Zuvez => Find("DronesIcon/", StaticDataFinder.GetRudid(name)?.TextureName, "_icon"),
        ContentItemType.Weapon => Find("WeaponIcon/", StaticDataFinder.GetWeapon(name)?.TextureName, "_icon"),
        ContentItemType.Gift => Find("GiftIcon/", name),
        ContentItemType.CurrencyStandard => Find("GiftIcon/", "cash_icon"),
        ContentItemType.CurrencyPremium => Find("GiftIcon/", "gold_icon"),
        ContentItemType.BattleTokens => Find("GiftIcon/", "Battel_icon"),
        ContentItemType.Tickets => Find("GiftIcon/", "Ticket_icon"),
        ContentItemType.Currency5 => Find("GiftIcon/", "currency5_icon"),
        _ => null,
    };

    /// <summary>A large picture for cards and popups; null for trophies and XP. <paramref name="name"/> is the key of a drone, weapon or gift.</summary>
    public static Picture? GetDailyRewardTexture(ContentItemType type, string name, bool isThumbnail = false) => type switch
    {
        ContentItemType.Zuvez => Find(isThumbnail ? "RudidThumbnails/" : "Zuvez/", StaticDataFinder.GetRudid(name)?.TextureName),
        ContentItemType.Weapon => Find("WeaponThumbnails/", StaticDataFinder.GetWeapon(name)?.TextureName),
        ContentItemType.Gift => GetRewardGift(name),
        ContentItemType.CurrencyStandard => GetEnhacementICon("Cash"),
        ContentItemType.CurrencyPremium => GetEnhacementICon("Gold"),
        ContentItemType.BattleTokens => GetEnhacementICon("icon_Battle"),
        ContentItemType.Tickets => GetEnhacementICon("icon_ticket"),
        ContentItemType.Currency5 => GetEnhacementICon("icon_currency5"),
        ContentItemType.Energy => GetEnhacementICon("energy_icon"),
        _ => null,
    };

    public static Picture? GetRewardGift(string gift, string folderPath = "DailyRewardIcon/") =>
        GetEnhacementICon(StaticDataFinder.GetItemAttribute($"Gift_{gift}")?.spriteName, folderPath);

    /// <summary>Returns the picture of that name; without a folder, one of the large pictures of rewards, such as "Cash".</summary>
    public static Picture? GetEnhacementICon(string? spriteName, string folderPath = "DailyRewardIcon/") =>
        Find(folderPath, spriteName);

    static Picture? Find(string folder, string? name, string ending = "") =>
        string.IsNullOrEmpty(name) ? null : Resources.Picture(folder + name + ending);

    /// <summary>The name that players read; empty for things without a name.</summary>
    public static string GetRewardName(ContentItemType type, string name) => Translate(type switch
    {
        ContentItemType.CurrencyStandard => "Label_Cash",
        ContentItemType.CurrencyPremium => "Label_Gold",
        ContentItemType.BattleTokens => "Label_BattelTokens",
        ContentItemType.Tickets => "Label_tickets",
        ContentItemType.Currency5 => "Label_currency5",
        ContentItemType.Trophy => "Label_Trophies",
        ContentItemType.Zuvez => StaticDataFinder.GetRudid(name)?.nameKey,
        ContentItemType.Weapon => StaticDataFinder.GetWeapon(name)?.nameKey,
        ContentItemType.Gift => StaticDataFinder.GetItemAttribute($"Gift_{name}")?.nameKey,
        _ => null,
    });

    public static string GetRewardName(CurrencyType type) => Translate(type switch
    {
        CurrencyType.Standard => "Label_Cash",
        CurrencyType.Premium => "Label_Gold",
        CurrencyType.BattleTokens => "Label_BattelTokens",
        CurrencyType.Tickets => "Label_Ticket",
        CurrencyType.Energy => "Label_Energy",
        CurrencyType.Currency5 => "Label_currency5",
        CurrencyType.XP => "Label_Experience",
        _ => null,
    });

    public static void EulaTermsServices() => EulaPopUp_UGUI.Open("Label_Term", "Label_EulaTermsInfo");
    public static void EulaPrivacyPolicy() => EulaPopUp_UGUI.Open("Label_Privacy", "Label_PrivacyInfo");

    public static string GetEnergyRewardName() => Translate("Label_Energy");

    static string Translate(string? key) => key is null ? "" : LocalizationPlatform.GetTranslatedText(key);
}
