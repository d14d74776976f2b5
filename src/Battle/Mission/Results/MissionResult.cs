namespace Kestrova;

/// <summary>
/// What a finished mission brings. It is paid and saved as a whole: a killed program has either all of it, or finds the
/// mission still unpaid when it starts again.
/// </summary>
public sealed class MissionResult(MissionStaticData? mission, MissionState end, GameMode mode)
{
    public MissionStaticData? Mission => mission;
    public MissionState End => end;
    public bool IsWon => PlayerMissionData.IsVictory(end);

    /// <summary>What was paid, each kind once.</summary>
    public readonly List<RewardItem> Items = [];
    public int Cash { get; private set; }
    public int Gold { get; private set; }

    /// <summary>The player's experience before the payment.</summary>
    public float ExperienceBefore { get; private set; }
    public float ExperienceAfter { get; private set; }
    public int Experience => (int)MathF.Floor(ExperienceAfter - ExperienceBefore);

    /// <summary>The mission's objective, if this flight was the first to reach it.</summary>
    public AchievementStaticData? NewlyCompletedObjective { get; private set; }

    /// <summary>Pays a mission whose results the player never saw.</summary>
    public static void PayOwed()
    {
        if (PersistentDataManager.playerData is not { UnpaidMission: { Length: > 0 } missionKey } player)
            return;

        CurrencyManagerScript.UseCashBooster(player.UnpaidEnd);
        new MissionResult(StaticDataFinder.GetMission(missionKey), player.UnpaidEnd, player.UnpaidMode).Pay();
    }

    /// <summary>Pays the mission. Call it once.</summary>
    public void Pay()
    {
        using var _ = PersistentDataManager.SaveTogether();
        PersistentDataManager.playerData!.UnpaidMission = null;
        ExperienceBefore = PersistentDataManager.GetExperiencePointsBeforeMission();
        if (mission != null)
            Settle(mission);

        ExperienceAfter = PersistentDataManager.GetPlayerExperiencePoints();
        if (PersistentDataManager.GetUnpaidRanks().Count > 0)   // also a rank that a new table has brought nearer meanwhile
            Prefs.Set(PersistentDataManager.PendingRankUpKey, 1);

        if (mode == GameMode.DailyMissionMode)
            DailyMissionManager.Instance.EndFlight(IsWon);

        PersistentDataManager.SavePlayerData();
    }

    void Settle(MissionStaticData mission)
    {
        var completed = PersistentDataManager.GetRecentlyCompletedObjectivesForAMission(mission.pk) ?? [];
        NewlyCompletedObjective = completed is [var first, ..] ? StaticDataFinder.GetAchievementFromPK(first.m_pk ?? "") : null;
        var rewards = completed.Count > 0 ? Enumerable.Repeat(mission.objectiveReward, completed.Count) : [FindVictoryReward(mission)];

        MissionObjectiveManager.Self.CompleteAllRecentlyComplete();
        MissionChallengeManager.Self.CompleteAllRecentlyComplete();
        foreach (var reward in rewards.OfType<RewardStaticData>())
            Give(reward);

        PersistentDataManager.UpdateRecentlyCompletedObjectivesToCompletedObjectives(mission.pk);
        PersistentDataManager.UpdateRecentlyCompletedChallengesToCompletedChallenge(mission.pk);
    }

    /// <summary>The first victory pays in full, each one after it a part of the cash.</summary>
    RewardStaticData? FindVictoryReward(MissionStaticData mission)
    {
        if (!IsWon || PersistentDataManager.GetMissionStatusData(mission) is not { IsCompleted: true } status)
            return null;

        if (status.IsJustCompleted && !WasPaidBefore(mission))
            return mission.objectiveReward;

        return mission.AfterMissionCompletedReward is { RewardItemList.Count: > 0 } again ? again : null;
    }

    /// <summary>Whether an earlier victory was paid in full. `IsJustCompleted` can't tell: it stays true when the mission is flown again at once.</summary>
    static bool WasPaidBefore(MissionStaticData mission) => mission.objective is { } objective
        ? PersistentDataManager.IsCompletedObjective(mission.pk, objective.pk)
        : PersistentDataManager.playerData!.selectedMission is { noOfWins: > 1 };

    void Give(RewardStaticData reward)
    {
        foreach (var item in reward.RewardItemList)
            AddToItems(item);

        if (mode != GameMode.LEMode)
            GiveMoneyAndExperience(reward);

        if (reward.GetEnergyReward() is { } energy)
            PlayerEnergyController.Instance.AddEnergy(energy);

        if (mode != GameMode.LEMode)
            foreach (var gear in reward.RewardItemList.Where(item =>
                item._type is ContentItemType.Gift or ContentItemType.Weapon or ContentItemType.Zuvez))
                PersistentDataManager.AddRewardItemToPlayerInventory(gear, "ResultScreen");
    }

    void GiveMoneyAndExperience(RewardStaticData reward)
    {
        Cash += PayCurrency(CurrencyType.Standard, reward.GetCashReward() * CurrencyManagerScript.currencyMultiplier, "Cash");
        Gold += PayCurrency(CurrencyType.Premium, reward.GetGoldReward(), "Gold");
        if (reward.xp <= 0)
            return;

        var multiplier = XPManagerScript.UseXPBooster();
        PersistentDataManager.AdjustExperiencePoints(multiplier * reward.xp);
    }

    void AddToItems(RewardItem item)
    {
        if (Items.Find(shown => shown._type == item._type) is { } existing)
            existing._quantity += item._quantity;
        else
            Items.Add(item.ShallowCopy());
    }

    static int PayCurrency(CurrencyType currency, int amount, string report)
    {
        PersistentDataManager.AdjustCurrency($"{currency}", amount);
        PersistentDataManager.GowAdjustCurrency($"{currency}", amount, $"ResultScreen_{report}", $"{report}Reward_Source", m_source_qty: -1);
        return amount;
    }
}
