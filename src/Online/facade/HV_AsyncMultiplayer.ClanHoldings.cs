using Brevix;

namespace Kestrova;

/// <summary>What a clan's members share: stored texts, scores, and a lock for changes that only one member may make at a time.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>The start of a tag that marks scores which are only read.</summary>
    const string clanProfileScoreTag = "clanProfileScore";

    static readonly IReadOnlyDictionary<string, string> firstScores = new[] { "level", "rank" }.Select(name => (name, "0"))
        .Concat(new[] { "xp", "hp", "rp" }.Concat(Enumerable.Range(1, 15).Select(number => $"x{number}")).Select(name => (name, "0.0")))
        .ToDictionary();

    void HearClanHoldings()
    {
        Hear(Events.Groups.Storage.OnGroupStateRetrieved, (group, _, state, tag) => OnClanSavedData(group, state, tag, OnGetClanSavedDataSuccessEvent));
        Hear(Events.Groups.Storage.OnGroupStateUpdated, (group, _, state, tag) => OnClanSavedData(group, state, tag, OnUpdateClanSavedDataSuccessEvent));
        Relay(Events.Groups.Storage.OnGroupStateRetrievalFailed, OnGetClanSavedDataFailureEvent);
        Relay(Events.Groups.Storage.OnGroupStateUpdateFailed, OnUpdateClanSavedDataFailureEvent);
        Hear(Events.Groups.Scores.OnGroupScoreUpdated, OnClanScores);
        Hear(Events.Groups.Scores.OnGroupScoreUpdateFailed, (error, tag) =>
            Fail(IsRead(ref tag) ? OnGetClanProfileScoresFailureEvent : OnUpdateClanProfileScoresFailureEvent, error, tag));
        Hear(Events.Groups.Lock.OnGroupLockSuccess, OnClanLocked);
        Hear(Events.Groups.Lock.OnGroupLockFailed, OnClanLockRefused);
        Hear(Events.Groups.Lock.OnGroupUnlockSuccess, (group, _, tag) =>
        {
            if (clan?.id == group.IdToString())
                clan.lockData = null;

            OnSuccess(group, tag);
            OnReleaseClanLockSuccessEvent.Raise(tag);
        });
        Relay(Events.Groups.Lock.OnGroupUnlockFailed, OnReleaseClanLockFailureEvent);
    }

    /// <summary>Fetches the texts with these keys, or all.</summary>
    public void GetClanSavedData(HV_Clan of, List<string>? keys, string? tag)
    {
        if (isPlayerValid && of.IsValid && InitialCheck(tag))
            BXManager.FetchGroupState(of.ToBackend(), CurrentPlayerUser, keys: keys, TAG: tag);
    }

    /// <summary>
    /// Changes the clan's texts, here at once. Lock the clan and read them first, since other members may write, too. Texts that aren't named
    /// stay, unless <paramref name="bOverWriteAll"/> is set.
    /// </summary>
    public void UpdateClanSavedData(Dictionary<string, string> data, bool bOverWriteAll, string? tag)
    {
        if (clan is not { } own || data.Count == 0 || !InitialCheck(tag))
            return;

        if (bOverWriteAll)
            own.savedData.Clear();

        foreach (var (key, value) in data)
            own.savedData[key] = value;

        BXManager.UpdateGroupState(own.ToBackend(), CurrentPlayerUser, own.savedData, TAG: tag, replaces: bOverWriteAll);
    }

    void OnClanSavedData(BXUserGroup group, BXGroupState state, string? tag, Signal<HV_Clan, IReadOnlyDictionary<string, string>, string?> told)
    {
        var known = Known(group);
        foreach (var entry in state.entries)
            known.savedData[entry.key ?? ""] = WireJson.TextOf(entry.value) ?? "";

        OnSuccess(state, tag);
        told.Raise(known, known.savedData, tag);
    }

    /// <summary>Fetches the scores of any clan.</summary>
    public void GetClanProfileScores(HV_Clan of, string? tag)
    {
        if (clan != null && of is { IsValid: true, owner: { userName.Length: > 0 } owner } && InitialCheck(tag))
            new BXClan(of.id).scores.UpdateScores(GetUser(owner.userName)!, new Dictionary<string, string> { ["hp"] = "+0" }, TAG: clanProfileScoreTag + tag);
    }

    /// <summary>Changes the clan's scores. "+5" and "-5" are added, "5" replaces the old value. With a league, the scores change there too.</summary>
    public void UpdateClanProfileScores(IReadOnlyDictionary<string, string> scores, string? leagueID, string? tag)
    {
        if (clan is { } own && scores.Count > 0 && InitialCheck(tag))
            new BXClan(own.id).scores.UpdateScores(CurrentPlayerUser!, scores, leagueID, tag);
    }

    void OnClanScores(BXUserGroup group, BXGroupProfileScores scores, string? tag)
    {
        var known = Known(group);
        known.profileScores.CopyFrom(group);
        OnSuccess(scores, tag);
        (IsRead(ref tag) ? OnGetClanProfileScoresSuccessEvent : OnUpdateClanProfileScoresSuccessEvent).Raise(known.profileScores, tag);
    }

    static bool IsRead(ref string? tag)
    {
        if (tag?.StartsWith(clanProfileScoreTag) != true)
            return false;

        tag = tag[clanProfileScoreTag.Length..];
        return true;
    }

    /// <summary>Takes the clan's lock for these seconds; less than 30 means a minute.</summary>
    public void AcquireLock(int timeDurationSec, string? tag)
    {
        if (clan is { } own && InitialCheck(tag))
            own.ToBackend().Lock(CurrentPlayerUser!, timeDurationSec < 30 ? 60 : timeDurationSec, tag);
    }

    public void ReleaseLock(string? tag)
    {
        if (clan is { } own && InitialCheck(tag))
            own.ToBackend().Unlock(CurrentPlayerUser!, tag);
    }

    void OnClanLocked(BXUserGroup group, BXUser by, Dictionary<string, long> times, string? tag)
    {
        OnSuccess(times, tag);
        if (clan is not { } own || own.id != group.IdToString())
            return;

        own.lockData = new(own.GetMember(NameOf(by)), times.GetValueOrDefault("end_time", -1), times.GetValueOrDefault("remaining_time", -1), tag);
        OnAcquireClanLockSuccessEvent.Raise(own.lockData);
    }

    /// <summary>Reports which member holds the lock.</summary>
    void OnClanLockRefused(BXException error, string? tag)
    {
        OnFaliure(error, tag);
        var times = error.extra_data.Part("lock_time");
        var holder = error.extra_data.Part("cur_owner").Said("username");
        var held = new HV_ClanLock(clan?.GetMember(holder) ?? new() { userName = holder }, times.Number("end_time"), times.Number("remaining_time"), tag);
        if (holder != "")
            clan?.lockData = held;

        OnAcquireClanLockFailureEvent.Raise(held, error.err_code, NameOf(error), tag);
    }
}
