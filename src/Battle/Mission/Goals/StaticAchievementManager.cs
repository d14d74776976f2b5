/*
 * Creates and clears the four managers together. Its other methods build analysts from static
 * records, switch them on and off, pick the shown or incomplete ones, and pay rewards. It keeps no
 * state of its own: flags and times are in the analysts that callers pass in.
 */
namespace Kestrova;

/// <summary>Starts and ends the managers of achievements, challenges and objectives, and has what they share.</summary>
public static class StaticAchievementManager
{
    const int MaxShown = 3;

    public static void Initialize()
    {
        GlobalAchievementManager.InitializeSelf();
        MissionChallengeManager.InitializeSelf();
        MissionObjectiveManager.InitializeSelf();
        PVP_ChallengesManager.InitializeSelf();
        // Raised last, because the mission managers register for activation changes in Init and
        // would otherwise miss GameStart.
        MessageManagerScript.AchievementActivationEvent(ActivationContext.GameStart);
    }

    public static void ClearManagers()
    {
        GlobalAchievementManager.ClearSelf();
        MissionChallengeManager.ClearSelf();
        MissionObjectiveManager.ClearSelf();
        PVP_ChallengesManager.ClearSelf();
    }

    public static AnalystScript BuildAnalyst(AchievementStaticData record, bool loadProgress)
    {
        var analyst = new AnalystScript();
        analyst.Init(record, loadProgress);
        return analyst;
    }

    public static List<AnalystScript> BuildAnalysts(List<AchievementStaticData>? records, bool loadProgress) =>
        [.. (records ?? []).Select(record => BuildAnalyst(record, loadProgress))];

    public static List<AnalystScript> BuildAnalysts(AchievementStaticData? record) =>
        record is null ? [] : [BuildAnalyst(record, loadProgress: false)];

    /// <summary>
    /// A negative time means not set yet, so the first start and the first end are kept. Example:
    /// on at 100, off at 130 and on again at 200 leaves m_Started at 100 and m_Completed at 130,
    /// unless they are reset in between. m_Completed is set at any end, that of a lost challenge
    /// included.
    /// </summary>
    public static void ActivateAnalyst(AnalystScript analyst, bool activate)
    {
        analyst.m_Active = activate;
        if (activate && analyst.m_Started < 0)
            analyst.m_Started = PersistentDataManager.GetTimeScale;   // the present time in seconds, despite the name
        else if (!activate && analyst.m_Completed < 0)
            analyst.m_Completed = PersistentDataManager.GetTimeScale;
    }

    /// <summary>Picks the goals that are shown, started or not: in a match all, else at most three, those that haven't started first.</summary>
    public static List<AnalystScript> GetActiveAnalystsFromList(List<AnalystScript> analysts) =>
        PersistentDataManager.IsMatch
            ? [.. analysts]
            : [.. analysts.OrderBy(analyst => analyst.m_Active).Take(MaxShown)];

    /// <summary>
    /// Without a list of completed entries, all records count as incomplete.
    /// </summary>
    public static List<AchievementStaticData> GetIncompleteAchievementsFromLists(List<AchievementStaticData> records,
        List<LocalAchievementData>? completed) =>
        records.FindAll(record => completed?.Exists(entry => entry.m_pk == record.pk) != true);

    public static void GiveAchievementRewards(string achievementPK) =>
        GiveAchievementRewards(StaticDataFinder.GetAchievementFromPK(achievementPK));

    public static void GiveAchievementRewards(AchievementStaticData? record)
    {
        // The position in this array is also the index for GetCurrency. Example: if index 0 has no
        // currency but index 1 has, only "Achivment_Gold" remains. A null record has neither, so
        // nothing is given.
        string[] sources = ["Achivment_Cash", "Achivment_Gold"];
        var given = sources.Select((source, i) => (Source: source, Currency: record?.AchievemntPrice?.GetCurrency(i)))
            .Where(item => item.Currency != null).ToArray();
        // The whole reward is paid before the first report goes out.
        foreach (var (_, currency) in given)
            CurrencyManagerScript.AdjustCurrency(currency!.CType, currency.getValue);

        foreach (var (source, currency) in given)   // only reports the reward
            PersistentDataManager.GowAdjustCurrency($"{currency!.CType}", currency.getValue, "Achivement", source, m_source_qty: -1);
    }
}
