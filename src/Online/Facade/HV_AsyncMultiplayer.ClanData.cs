using Brevix;

namespace Kestrova;

/// <summary>What a clan's members share: stored texts, scores, and a lock for changes that only one member may make at a time.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>Begins the tags of score changes that are sent only to read the scores.</summary>
    const string clanProfileScoreTag = "clanProfileScore";

    void SubscribeToClanData()
    {
        Subscribe(Events.Groups.Storage.OnGroupStateRetrieved, (group, _, state, tag) => OnClanSavedData(group, state, tag, OnGetClanSavedDataSuccessEvent));
        Subscribe(Events.Groups.Storage.OnGroupStateUpdated, (group, _, state, tag) => OnClanSavedData(group, state, tag, OnUpdateClanSavedDataSuccessEvent));
        Relay(Events.Groups.Storage.OnGroupStateRetrievalFailed, OnGetClanSavedDataFailureEvent);
        Relay(Events.Groups.Storage.OnGroupStateUpdateFailed, OnUpdateClanSavedDataFailureEvent);
        Subscribe(Events.Groups.Scores.OnGroupScoreUpdated, OnClanScores);
        Subscribe(Events.Groups.Scores.OnGroupScoreUpdateFailed, (error, tag) =>
        {
            var isRead = TryRemoveReadTag(ref tag);
            Fail(isRead ? OnGetClanProfileScoresFailureEvent : OnUpdateClanProfileScoresFailureEvent, error, tag);
        });
        Subscribe(Events.Groups.Lock.OnGroupLockSuccess, OnClanLocked);
        Subscribe(Events.Groups.Lock.OnGroupLockFailed, OnClanLockRefused);
        Subscribe(Events.Groups.Lock.OnGroupUnlockSuccess, (group, _, tag) =>
        {
            if (clan?.id == group.IdToString())
                clan.lockData = null;

            OnSuccess(group, tag);
            OnReleaseClanLockSuccessEvent.Raise(tag);
        });
        Relay(Events.Groups.Lock.OnGroupUnlockFailed, OnReleaseClanLockFailureEvent);
    }

    /// <summary>Fetches the texts with these keys, or all.</summary>
    public void GetClanSavedData(HV_Clan targetClan, List<string>? keys, string? tag)
    {
        if (isPlayerValid && targetClan.IsValid && InitialCheck(tag))
            BXManager.FetchGroupState(targetClan.ToBackend(), CurrentPlayerUser, keys: keys, TAG: tag);
    }

    /// <summary>
    /// Changes the clan's texts; the copy here changes at once. Lock the clan and read them first, since other members may write, too. Texts that aren't named
    /// stay, unless <paramref name="bOverWriteAll"/> is set.
    /// </summary>
    public void UpdateClanSavedData(Dictionary<string, string> data, bool bOverWriteAll, string? tag)
    {
        if (clan is not { } ownClan || data.Count == 0 || !InitialCheck(tag))
            return;

        if (bOverWriteAll)
            ownClan.savedData.Clear();

        foreach (var (key, value) in data)
            ownClan.savedData[key] = value;

        BXManager.UpdateGroupState(ownClan.ToBackend(), CurrentPlayerUser, ownClan.savedData, TAG: tag, replacesAll: bOverWriteAll);
    }

    void OnClanSavedData(BXUserGroup group, BXGroupState state, string? tag, Signal<HV_Clan, IReadOnlyDictionary<string, string>, string?> signal)
    {
        var clanRecord = GetOrCreateClan(group);
        foreach (var entry in state.entries)
            clanRecord.savedData[entry.key ?? ""] = WireJson.TextOf(entry.value) ?? "";

        OnSuccess(state, tag);
        signal.Raise(clanRecord, clanRecord.savedData, tag);
    }

    /// <summary>Fetches the scores of any clan, by a change that adds 0: its reply has them all.</summary>
    public void GetClanProfileScores(HV_Clan targetClan, string? tag)
    {
        if (clan != null && targetClan is { IsValid: true, owner: { userName.Length: > 0 } owner } && InitialCheck(tag))
            new BXClan(targetClan.id).scores.UpdateScores(GetUser(owner.userName)!, new Dictionary<string, string> { ["hp"] = "+0" }, TAG: clanProfileScoreTag + tag);
    }

    /// <summary>Gives a new clan all scores, each with the value 0.</summary>
    void InitializeClanScores()
    {
        var scores = new Dictionary<string, string> { ["level"] = "0", ["rank"] = "0" };
        foreach (var score in new[] { "xp", "hp", "rp" }.Concat(HV_ScoreTable.CustomScoreNames))
            scores[score] = "0.0";

        UpdateClanProfileScores(scores, null, null);
    }

    /// <summary>Changes the clan's scores. "+5" and "-5" are added, "5" replaces the old value. With a league, the scores change there too.</summary>
    public void UpdateClanProfileScores(IReadOnlyDictionary<string, string> scores, string? leagueID, string? tag)
    {
        if (clan is { } ownClan && scores.Count > 0 && InitialCheck(tag))
            new BXClan(ownClan.id).scores.UpdateScores(CurrentPlayerUser!, scores, leagueID, tag);
    }

    void OnClanScores(BXUserGroup group, BXGroupProfileScores scores, string? tag)
    {
        var clanRecord = GetOrCreateClan(group);
        clanRecord.profileScores.CopyFrom(group);
        OnSuccess(scores, tag);
        var isRead = TryRemoveReadTag(ref tag);
        (isRead ? OnGetClanProfileScoresSuccessEvent : OnUpdateClanProfileScoresSuccessEvent).Raise(clanRecord.profileScores, tag);
    }

    static bool TryRemoveReadTag(ref string? tag)
    {
        if (tag?.StartsWith(clanProfileScoreTag) != true)
            return false;

        tag = tag[clanProfileScoreTag.Length..];
        return true;
    }

    /// <summary>Takes the clan's lock. A duration below 30 seconds becomes a minute.</summary>
    public void AcquireLock(int timeDurationSec, string? tag)
    {
        if (clan is { } ownClan && InitialCheck(tag))
            ownClan.ToBackend().Lock(CurrentPlayerUser!, timeDurationSec < 30 ? 60 : timeDurationSec, tag);
    }

    public void ReleaseLock(string? tag)
    {
        if (clan is { } ownClan && InitialCheck(tag))
            ownClan.ToBackend().Unlock(CurrentPlayerUser!, tag);
    }

    void OnClanLocked(BXUserGroup group, BXUser lockOwner, Dictionary<string, long> times, string? tag)
    {
        OnSuccess(times, tag);
        if (clan is not { } ownClan || ownClan.id != group.IdToString())
            return;

        ownClan.lockData = new(ownClan.GetMember(NameOf(lockOwner)), times.GetValueOrDefault("end_time", -1), times.GetValueOrDefault("remaining_time", -1), tag);
        OnAcquireClanLockSuccessEvent.Raise(ownClan.lockData);
    }

    /// <summary>Reports which member holds the lock.</summary>
    void OnClanLockRefused(BXException error, string? tag)
    {
        OnFaliure(error, tag);
        var times = error.extra_data.GetMap("lock_time");
        var holder = error.extra_data.GetMap("cur_owner").GetText("username");
        var clanLock = new HV_ClanLock(clan?.GetMember(holder) ?? new() { userName = holder }, times.GetNumber("end_time"), times.GetNumber("remaining_time"), tag);
        if (holder != "")
            clan?.lockData = clanLock;

        OnAcquireClanLockFailureEvent.Raise(clanLock, error.err_code, NameOf(error), tag);
    }
}
