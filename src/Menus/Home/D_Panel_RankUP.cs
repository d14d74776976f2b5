namespace Kestrova;

/// <summary>Celebrates a new rank, and pays what it brings. A good mission may have brought several.</summary>
public sealed partial class D_Panel_RankUP : Q_Panel
{
    public const string Name = "RankUPPopup_UGUI";

    readonly RankingStaticData? currentRank = PersistentDataManager.GetCurrentRankData();
    readonly List<RankingStaticData> unpaidRanks = PersistentDataManager.GetUnpaidRanks();
    bool IsRewardCollected;

    /// <summary>
    /// Whether rewards for new ranks are still to be paid. The save holds the last rank that was paid, so that a killed game neither forgets nor
    /// repeats one.
    /// </summary>
    public static bool HasUnpaidRewards => Prefs.GetInt(PersistentDataManager.PendingRankUpKey) == 1 && PersistentDataManager.GetUnpaidRanks().Count > 0;

    List<RewardItem> Rewards => Utility.MergeRewards(unpaidRanks.SelectMany(rank => rank.rankRewards.RewardItemList));

    protected override void OnStarted() => AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.LevelUp);

    public override void ExitPanel(params string[] parameters)
    {
        GiveRewards();
        OnClose();   // closes the popup
        foreach (var money in Rewards.OfType<CurrencyRewardItem>())
            CanvasMenuHeader.AnimateGain(money._currencyType);

        MessageManagerScript.OnFTUEProgressionEvent();
    }

    void GiveRewards()
    {
        if (IsRewardCollected || unpaidRanks.Count == 0)
            return;

        IsRewardCollected = true;
        using (PersistentDataManager.SaveTogether())
        {
            foreach (var item in unpaidRanks.SelectMany(rank => rank.rankRewards.RewardItemList))
                PersistentDataManager.AddRewardItemToPlayerInventory(item, "Rankup");

            PersistentDataManager.playerData!.paidRank = unpaidRanks[^1].levelAsInt;
            PersistentDataManager.SavePlayerData();
        }

        Prefs.Set(PersistentDataManager.PendingRankUpKey, 0);
        unpaidRanks.ForEach(Report);
    }

    static void Report(RankingStaticData rank)
    {
        const string eventName = "Player_Level_Up";
        HVAdjustSDKManager.LevelProgressEvent($"{rank.levelAsInt}");
        Rudid4HVA.PlayerLevelUP(eventName, null);
        foreach (var item in rank.rankRewards.RewardItemList)
            Rudid4HVA.PlayerLevelUP(eventName, item);

        HVGameOfWhalesManager.SendUserEventData(new() { ["CurrentUserLevel"] = rank.levelAsInt });
        Rudid_Analytics_Adapter.TrackLevelUp(rank.levelAsInt, CurrencyType.Standard,
            rank.StandardReward * CurrencyManagerScript.currencyMultiplier);   // the factor of the last mission's cash booster
        Rudid_Analytics_Adapter.TrackLevelUp(rank.levelAsInt, CurrencyType.Premium, rank.PremiumReward);
    }

    /// <summary>Runs however the popup is closed.</summary>
    protected override void OnDestroyed() => GiveRewards();
}
