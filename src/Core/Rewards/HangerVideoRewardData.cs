using System.Globalization;
using HVPlugins.AdMediation;

namespace Kestrova;

/// <summary>Which visits to the hangar bring a gift for watching a video ad.</summary>
public sealed class HangerVideoRewardData
{
    /// <summary>The preference with the number of gifts offered in this period.</summary>
    const string _pString = "HangerAddCount";

    /// <summary>The preference with the time at which this period began.</summary>
    const string _pDayCap = "HangerRewardDay";

    /// <summary>Days after which the gifts are counted anew.</summary>
    const int ResetPeriodDays = 25;

    public int levelUnlock;

    /// <summary>The amount of each gift.</summary>
    public int[] RewardQty = [];

    /// <summary>The visit at which each gift is offered.</summary>
    public int[] HangerCnt = [];

    /// <summary>The currency of each gift.</summary>
    public string[] currencyType = [];

    /// <summary>Whether the setting for these gifts is valid. If not, none is offered.</summary>
    public bool isAddRewardActive;

    /// <summary>Visits since the start of the game, from 0.</summary>
    public int hangerIndex;

    /// <summary>Gifts offered in the present period.</summary>
    public static int HangerRewardAddCount { get => Prefs.GetInt(_pString); private set => Prefs.Set(_pString, value); }

    /// <summary>"3;5:200;Gold:Cash;2:5": from level 3 on, 5 gold at visit 2 and 200 cash at visit 5. Visits count from 0.</summary>
    public void SetHvGameValue(string val)
    {
        var parts = val.Split(';');
        levelUnlock = Utility.ParseStrToInt(parts[0], 0);
        RewardQty = ParseNumbers(1);
        currencyType = SplitPart(2);
        HangerCnt = ParseNumbers(3);
        isAddRewardActive = parts.Length >= 4 && RewardQty.Length == currencyType.Length && RewardQty.Length == HangerCnt.Length;

        string[] SplitPart(int part) => parts.ElementAtOrDefault(part)?.ToLowerInvariant().Split(':') ?? [];
        int[] ParseNumbers(int part) => Array.ConvertAll(SplitPart(part), number => Utility.ParseStrToInt(number, 0));
    }

    /// <summary>Counts a visit to the hangar, and offers its gift. Visits don't count below <see cref="levelUnlock"/>, nor once all gifts of the period were offered.</summary>
    public void CheckAddReward()
    {
        var isCapped = HVGameVariable.Instance.HangerRewardInDay;
        if (isCapped)
            CheckDay();

        if ((isCapped && HangerRewardAddCount >= HVGameVariable.Instance.HangerRewardCount)
            || !isAddRewardActive || PersistentDataManager.GetPlayerLevel() < levelUnlock)
            return;

        var gift = Array.IndexOf(HangerCnt, hangerIndex);
        hangerIndex++;
        if (gift < 0 || !AdMediationManager.IsVideoAdAvailable(D_Panel_BonusGift.VideoName))
            return;

        D_Panel_BonusGift.SetPopUpInformation(RewardQty[gift], Utility.HudRewardCurrency(currencyType[gift]));
        RUDID_PanelManager.ActivatePopUp(D_Panel_BonusGift.Name);
        if (isCapped)
            SaveLoadHangerCountPref(isReset: false);
    }

    /// <summary>Starts a new period if the last one is over.</summary>
    void CheckDay()
    {
        var now = ServerTime.RealTime;
        if (!double.TryParse(Prefs.GetText(_pDayCap), CultureInfo.InvariantCulture, out var start))
            start = 0;

        var isOver = (now - start) / TimeSpan.SecondsPerDay >= ResetPeriodDays;
        if (isOver)
            SaveLoadHangerCountPref(isReset: true);

        if (isOver || start > now)   // a clock that was ahead would make the period longer
            Prefs.Set(_pDayCap, now.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>Counts one more gift, or sets the count to 0.</summary>
    public void SaveLoadHangerCountPref(bool isReset) => HangerRewardAddCount = isReset ? 0 : HangerRewardAddCount + 1;
}
