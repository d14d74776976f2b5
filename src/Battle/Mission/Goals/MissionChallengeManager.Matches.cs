/*
 * Runs a match as a chain of challenges in the current mission's analyst list. OnMissionStartEvent
 * puts them back to waiting. ActivateChallenge starts one and raises NewChallengeEvent, whose
 * handler changes weapons, removes the old units and stores the new enemies; LoadNewChallengeWave
 * then sends those out once. When a challenge ends, ActivateNextChallenge closes it and starts the
 * next one that waits.
 */
namespace Kestrova;

/// <summary>A match against others runs one challenge after the other, each with its own weapons and enemies.</summary>
public sealed partial class MissionChallengeManager
{
    /// <summary>The enemies of the newest challenge, until somebody starts them.</summary>
    List<PVP_WaveSpwanInfo>? newChallengeWaveInfoList;

    /// <summary>The challenge that ended last, won or lost.</summary>
    AnalystScript? prevCompletedAnalyst;

    void SetLastEndedChallenge(AnalystScript analyst)
    {
        if (PersistentDataManager.IsMatch)
            prevCompletedAnalyst = analyst;
    }

    void OnMissionStartEvent()
    {
        prevCompletedAnalyst = null;
        var match = PVP_ChallengesManager.Self;
        if (CurrentMission is not { } mission || (!PersistentDataManager.IsMatch && mission != match.MissionKey))
            return;

        PersistentDataManager.ClearMissionData(mission);
        if (GetAnalysts(mission) is not { } analysts || analysts.Count < match.NumberOfChallenges)
            match.SetPvpChallengsData(match.MissionKey, match.MissionSeed);

        foreach (var analyst in GetActiveAnalysts(mission) ?? [])   // started or not
        {
            analyst.ResetEventConditions(true);
            // Clearing the flag makes CustomStart challenges wait again. For one left active,
            // ActivateChallenge would return early and never raise the event that brings its
            // weapons and enemies.
            analyst.m_Active = false;
        }
    }

    /// <summary>
    /// The list is stored as it is, not copied, so challenges removed here also vanish from the
    /// caller's list.
    /// </summary>
    public void SetPvpChallengs(List<AnalystScript> analysts, string missionPK) => AnalystsDictionary[missionPK] = analysts;

    public void ActivateChallenge(AnalystScript analyst, bool bActivate)
    {
        if (Current is not { } analysts)
            return;

        // A completed challenge has already left the list. Closing it afterwards adds it back for
        // a moment, and SetRecentlyComplete below takes it out again if its conditions are still
        // met.
        if (!TryGetAnalystFromAchievementPK(analyst.m_AchievementPK, out var existing, CurrentMission!))
        {
            existing = analyst;
            analysts.Add(analyst);
        }

        if (existing!.m_Active == bActivate)
            return;

        if (bActivate)
        {
            if (StaticDataFinder.GetAchievementFromPK(existing.m_AchievementPK) is { } record)
                existing.ResetEventConditions(record.m_ActivateContext == ActivationContext.CustomStart);

            StaticAchievementManager.ActivateAnalyst(existing, activate: true);
            MessageManagerScript.NewChallengeEvent(existing, prevCompletedAnalyst);
            return;
        }

        if (existing.AreAllConditionsMet())
            SetRecentlyComplete(existing, CurrentMission!);

        StaticAchievementManager.ActivateAnalyst(existing, activate: false);
    }

    void OnNewChallengeActivated(AnalystScript analyst, AnalystScript? previous)
    {
        if (CurrentMission is null || (!PersistentDataManager.IsMatch && analyst.m_ActivateContext != ActivationContext.CustomStart))
            return;

        if (PVP_ChallengesManager.Self.GetWeapons(analyst.m_AchievementPK) is { Count: > 0 } weapons)
            MessageManagerScript.ChangePlayerWeaponLoadout(weapons);

        MessageManagerScript.DestoryPreWaveObj();   // removes the units of the previous challenge
        newChallengeWaveInfoList = PVP_ChallengesManager.Self.GetWaveInfoForChallenge(analyst.m_AchievementPK);
    }

    public void LoadNewChallengeWave(AnalystScript analyst)
    {
        if (newChallengeWaveInfoList is not { } waves)
            return;

        // Cleared before the waves start, so a second call for the same challenge starts nothing.
        newChallengeWaveInfoList = null;
        MessageManagerScript.StartNextWaveList(waves, PVP_ChallengesManager.Self.IsClearAllUnits(analyst.m_AchievementPK));
    }

    /// <summary>Starts the next challenge after <paramref name="analyst"/>, which has ended. If that was lost, it doesn't come back in this match.</summary>
    public void ActivateNextChallenge(AnalystScript analyst, bool _isFaled)
    {
        if (!PersistentDataManager.IsMatch || Current is not { } analysts)
            return;

        if (analyst.m_DeactivateContext == ActivationContext.CustomEnd)
            ActivateChallenge(analyst, bActivate: false);

        if (_isFaled)
            analysts.Remove(analyst);

        // A challenge closed above without being met is inactive again and, with CustomStart,
        // looks like one that waits. Comparing keys keeps it from restarting at once; if it wasn't
        // lost, it stays in the list and can come up after another.
        if (analysts.Find(next => IsWaiting(next) && next.m_AchievementPK != analyst.m_AchievementPK) is { } waiting)
            ActivateChallenge(waiting, bActivate: true);
    }
}
