namespace Kestrova;

/// <summary>After a good match the player may get one of its weapons for less, but only so often.</summary>
public sealed class OneTimeOfferManager : LastingManager<OneTimeOfferManager>
{
    const string FilePath = "GameData/OneTimeOfferData.json";
    const int SecondsPerHour = 3600;

    /// <summary>Null without a data file; then there are no offers.</summary>
    OneTimeOfferData? m_OneTimeOfferData;

    /// <summary>True while an offer waits to be shown. It depends on <see cref="m_currentmatchRank"/>, the place in the last match.</summary>
    public bool m_ShowOnTimeOffer { get; private set; }
    public int m_currentmatchRank { get; private set; }
    public WeaponType m_DisplayWeapon { get; private set; }

    static PlayerData Progress => PersistentDataManager.playerData!;
    static bool IsPeriodRunning => Progress.m_OneTimeOfferResetTimer > ServerTime.RealTime;

    public IReadOnlyList<int> RankWiseDiscount => m_OneTimeOfferData?.Discount ?? [];
    public int Discount => RankWiseDiscount.ElementAtOrDefault(m_currentmatchRank - 1);

    protected override void OnCreated()
    {
        base.OnCreated();
        m_OneTimeOfferData = HVJsonHelper.Deserialize<List<OneTimeOfferData>>(Utility.GetFileData(FilePath))?.FirstOrDefault();
        Listen(PVP_MultiplayerData.OnMatchRewarded, (_, rank) => MatchRewarded(rank));
    }

    void MatchRewarded(int rank)
    {
        m_currentmatchRank = rank;
        m_ShowOnTimeOffer = false;
        if (m_OneTimeOfferData is not { } rules)
            return;

        Progress.m_OneTimeOfferResetTimer = Math.Min(Progress.m_OneTimeOfferResetTimer, GetPeriodEnd(rules));   // the clock may have been ahead when the period began
        if (!IsPeriodRunning)
            Progress.m_OneTimeOfferDisplayCount = 0;

        if (Progress.m_OneTimeOfferDisplayCount < rules.MaxOfferCount && rank >= 1 && rank <= rules.Rank
            && Random.Shared.Next(100) <= rules.Probabilty)   // 0 still means one in a hundred
            processOneTimeOffer(rules);
    }

    static double GetPeriodEnd(OneTimeOfferData? rules) => ServerTime.RealTime + (rules?.TimeToShowOffer ?? 0) * SecondsPerHour;

    void processOneTimeOffer(OneTimeOfferData rules)
    {
        var usedWeapons = PVP_ChallengesManager.Self.GetWeponsUsedInMatch();
        var promoted = usedWeapons.FindAll(weapon => rules.WeaponList.Contains($"{weapon}"));
        var missing = (promoted.Count > 0 ? promoted : usedWeapons).FindAll(weapon => StaticDataFinder.GetWeapon($"{weapon}") is { IsOwned: false });
        if (missing.Count == 0)
            return;

        m_ShowOnTimeOffer = true;
        m_DisplayWeapon = missing[Random.Shared.Next(missing.Count)];
    }

    public void ShowOneTimeOffer()
    {
        if (m_ShowOnTimeOffer)
            RUDID_PanelManager.ActivatePopUp(PVP_MultiplayerData.GetScreenName(eScreen.OTOScreen));
    }

    /// <summary>Counts the offer that the player has just seen. Starts a new period if the last one is over.</summary>
    public void HandlePopupConditions()
    {
        if (!IsPeriodRunning)
        {
            Progress.m_OneTimeOfferResetTimer = GetPeriodEnd(m_OneTimeOfferData);
            Progress.m_OneTimeOfferDisplayCount = 0;
        }

        Progress.m_OneTimeOfferDisplayCount++;
        m_ShowOnTimeOffer = false;
        PersistentDataManager.SavePlayerData();
    }
}
