using System.Text.RegularExpressions;

namespace Kestrova;

/// <summary>What a player has spent, and which names players may take.</summary>
public static partial class Utility
{
    static double SpentDollars => PersistentDataManager.playerData?.UserInappValueInUSD ?? 0;

    public static bool CheckUserCategory(USERCATEGORY category)
    {
        var limits = HVGameVariable.Instance;
        return category switch
        {
            USERCATEGORY.NPU => SpentDollars < 0.01f,
            USERCATEGORY.MINNOWS => IsSpentWithin(limits.MinnowsRange),
            USERCATEGORY.DOLPHINS => IsSpentWithin(limits.DolphineRange),
            USERCATEGORY.WHALES => IsSpentWithin(limits.WhalesRange),
            _ => true,
        };
    }

    static bool IsSpentWithin(double[] range) => SpentDollars >= range[0] && SpentDollars <= range[1];

    /// <summary>The first category that fits; everybody is in ALL.</summary>
    public static string GetUserCategory() =>
        Enum.GetValues<USERCATEGORY>().First(category => category != USERCATEGORY.NONE && CheckUserCategory(category)).ToString();

    /// <summary>Whether interstitial ads may come: only for players who have spent little.</summary>
    public static bool CanShowInstatitleAds() => SpentDollars < HVGameVariable.Instance.IAPLowerLimit;
    public static bool CanShowRewardedeAds() => SpentDollars < HVGameVariable.Instance.IAPUpperLimit;

    /// <summary>Returns the name without the characters that a player's name may not hold.</summary>
    public static string ValidateUserName(string? name) => ForbiddenCharacters().Replace(name ?? "", "");

    [GeneratedRegex("""[^a-zA-Z0-9_:!"#$%&'()*+{}<>]""")]
    private static partial Regex ForbiddenCharacters();

    /// <summary>Escapes markup in a player's name, so that screens show the name as it is.</summary>
    public static string EscapeName(string? name) => Markup.Escape(name ?? "");

    public static bool IsUserNameInValid(string? name, int minLength, int maxLength) =>
        string.IsNullOrEmpty(name) || name.Length < minLength || name.Length > maxLength;
}
