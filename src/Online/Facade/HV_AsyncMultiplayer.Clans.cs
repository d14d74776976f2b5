using System.Text.Json;
using Brevix;
using static Brevix.Events.Groups.Clan;

namespace Kestrova;

/// <summary>Finding, founding and leaving clans. Calls that the player may not make do nothing and raise no event.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>Tags of updates that change the clan's event data.</summary>
    readonly List<string?> eventUpdates = [];

    /// <summary>All clans, as they were last fetched.</summary>
    public List<HV_Clan> Clans { get; private set; } = [];

    /// <summary>The clans that the last search has found.</summary>
    List<HV_Clan> foundClans = [];

    /// <summary>Seconds to wait for the details of a new clan.</summary>
    const double ClanJoinTimeout = 30;

    /// <summary>The clan that has admitted the player, until its details and members are known.</summary>
    (string Clan, string? Tag, double AskedAt)? pendingClanJoin;

    /// <summary>The clan of the logged-in player, if any.</summary>
    HV_Clan? clan => IsLoginCreated && isPlayerValid ? player!.clan : null;

    partial void SubscribeToClans()
    {
        Subscribe(OnClanListRetrieved, OnClansListed);
        Subscribe(OnClanSearchCompleted, OnClansFound);
        Subscribe(OnClanDetailsRetrieved, OnClanDetails);
        Subscribe(OnClanDetailsFailed, (error, tag) => FailClanRequest(error, tag, OnClanInfoFailureEvent));
        Subscribe(OnClanCreated, OnClanFounded);
        Subscribe(OnClanLeft, (user, left, tag) => HandleClanLeft(user, left, tag, () => OnLeaveClanSuccessEvent.Raise(tag)));
        Subscribe(OnClanDeleted, (user, left, _, tag) => HandleClanLeft(user, left, tag, () => OnDeleteClanSuccessEvent.Raise(left.name ?? "", left.IdToString(), tag)));
        Subscribe(OnClanUpdated, OnClanChanged);
        Subscribe(OnClanUpdateFailed, OnClanChangeRefused);
        Subscribe(OnClanCreationFailed, (error, tag) => FailWithData(OnCreateClanFailureEvent, error, tag));
        Relay(OnClanListFailed, OnListClansFailureEvent);
        Relay(OnClanSearchFailed, OnSearchClansFailureEvent);
        Relay(OnClanLeaveFailed, OnLeaveClanFailureEvent);
        Relay(OnClanDeletionFailed, OnDeleteClanFailureEvent);
        Subscribe(Events.BXManager.OnServerError, OnClanUnanswered);
        SubscribeToClanMembers();
        SubscribeToClanFeed();
        SubscribeToClanData();
    }

    partial void ForgetClans()
    {
        Clans = [];
        foundClans = [];
        pendingClanJoin = null;
        ClanRoles = new();
        eventUpdates.Clear();
        player?.ClearClan();
    }

    partial void AdvanceClans(double seconds)
    {
        if (clan?.lockData is { } clanLock && clanLock.Update())
            OnClanLockExpired.Raise();

        if (pendingClanJoin is { } request && Now - request.AskedAt > ClanJoinTimeout)
            EnterClan(request.Clan, request.Tag);   // no reply came
    }

    void FailWithData(Signal<int, string, JsonMap?, string?> signal, BXException error, string? tag)
    {
        OnFaliure(error, tag);
        signal.Raise(error.err_code, NameOf(error), error.extra_data, tag);
    }

    static List<HV_Clan> Read(List<BXClan> clans) => clans.ConvertAll(clan => HV_Clan.Create(clan)!);

    void OnClansListed(List<BXClan> clans, string? tag)
    {
        Clans = Read(clans);
        RaiseClans(Clans, OnListClansSuccessEvent, tag);
    }

    void OnClansFound(List<BXClan> clans, long count, string? tag)
    {
        foundClans = Read(clans);
        RaiseClans(foundClans, OnSearchClansSuccessEvent, tag);
    }

    void RaiseClans(List<HV_Clan> clans, Signal<List<HV_Clan>, string?> signal, string? tag)
    {
        OnSuccess(clans, tag);
        signal.Raise(clans, tag);
    }

    /// <summary>The game's record of a clan: the player's own, one that was found, or a new one with what the reply tells.</summary>
    HV_Clan GetOrCreateClan(BXUserGroup group)
    {
        var id = group.IdToString();
        if (player?.clan is { } ownClan && ownClan.id == id)
            return ownClan;

        if (foundClans.Find(found => found.id == id) is { } foundClan)
            return foundClan;

        return group is BXClan clan ? HV_Clan.Create(clan)! : new() { id = id, name = group.name ?? "" };
    }

    /// <summary>The backend's object for a clan.</summary>
    public BXClan GetClan(string clanID) => player?.clan is { } ownClan && ownClan.id == clanID ? ownClan.ToBackend() : new(clanID);

    public void GetClanInfo(string clanId, string? tag)
    {
        if (IsLoginCreated && clanId != "" && InitialCheck(tag))
            Groups.Manager.GetClanDetails(clanId, tag);
    }

    public void ListClans(string? tag)
    {
        if (IsLoginCreated && InitialCheck(tag))
            Groups.Manager.ListClans(tag);
    }

    /// <summary>Searches clans led by players. Add "npc" to search others.</summary>
    public void SearchClans(Dictionary<string, string> queries, int? resultLimit, int startIndex, string? tag)
    {
        if (!IsLoginCreated || !isPlayerValid || queries.Count == 0 || !InitialCheck(tag))
            return;

        queries.TryAdd("npc", "False");
        Groups.Manager.SearchClans(queries, startIndex, resultLimit, tag);
    }

    public void CreateClan(JsonMap attribs, string? tag)
    {
        if (IsLoginCreated && isPlayerValid && clan is null && attribs.Count > 0 && InitialCheck(tag))
            Groups.Manager.CreateClan(CurrentPlayerUser!, AddRequiredAttributes(attribs), tag);
    }

    /// <summary>Adds attributes that the backend needs in each update; empty ones change nothing.</summary>
    static JsonMap AddRequiredAttributes(JsonMap attribs)
    {
        foreach (var key in new[] { "customData", "extra", "existingEventsData" })
            attribs.TryAdd(key, "");

        return HV_Clan.PopulateClanAttribs(attribs);
    }

    public void UpdateClan(JsonMap attribs, string? tag)
    {
        if (clan is { } ownClan && attribs.Count > 0 && InitialCheck(tag))
            Groups.Manager.UpdateClan(ownClan.ToBackend(), CurrentPlayerUser!, AddRequiredAttributes(attribs), TAG: tag);
    }

    public void UpdateClanExistingEventsData(string? tag)
    {
        if (clan is not { } ownClan || !InitialCheck(tag))
            return;

        eventUpdates.Add(tag);
        JsonMap events = new() { ["existingEventsData"] = JsonSerializer.Serialize(ownClan.existingEventsData) };
        Groups.Manager.UpdateClan(ownClan.ToBackend(), CurrentPlayerUser!, AddRequiredAttributes(events), TAG: tag);
    }

    /// <summary>Empty when the clan has no data for this event.</summary>
    public string GetExistingClanEventsData(string eventID) => clan?.existingEventsData.GetValueOrDefault(eventID) ?? "";

    public void LeaveClan(string? tag)
    {
        if (clan is { } ownClan && InitialCheck(tag))
            Groups.Manager.LeaveClan(ownClan.ToBackend(), CurrentPlayerUser!, tag);
    }

    /// <summary>Deletes the player's own clan. <paramref name="bForced"/> deletes it even while it has other members.</summary>
    public void DeleteClan(bool bForced, string? tag)
    {
        if (clan is { } ownClan && player!.user.bIsClanOwner && InitialCheck(tag))
            Groups.Manager.DeleteClan(ownClan.ToBackend(), CurrentPlayerUser!, bForced, tag);
    }

    /// <summary>Makes a clan the player's own, and fetches what belongs to it.</summary>
    void InitializeClan(BXClan backendClan)
    {
        if (!isPlayerValid || backendClan.id == default)
            return;

        var isNew = player!.SetClan(backendClan);
        if (!isNew)
            return;

        if (HV_GlobalInventory.Count == 0)
            LoadGlobalInventory(null);   // members ask each other for items

        GetClanSavedData(player.clan!, null, null);
        StartClanActivityPolling(0, null);
    }

    /// <summary>Fetches all details of a clan that the player has joined. The player has entered once the list of members arrives.</summary>
    void EnterClan(string clanId, string? tag)
    {
        pendingClanJoin = (clanId, tag, Now);
        GetClanInfo(clanId, tag);
    }

    void OnClanDetails(BXClan backendClan, string? tag)
    {
        var isEntering = pendingClanJoin?.Clan == backendClan.IdToString();
        if (isEntering || player?.IsJoinedToClan(backendClan.IdToString()) == true)
            InitializeClan(backendClan);

        if (isEntering)
            GetClanMembers(tag);

        OnSuccess(backendClan, tag);
        OnClanInfoSuccessEvent.Raise(clan is { } ownClan && ownClan.id == backendClan.IdToString() ? ownClan : HV_Clan.Create(backendClan)!, tag);
    }

    /// <summary>Reports that a clan's details or members can't be fetched. If this clan has just admitted the player, reports a failed entry, too.</summary>
    void FailClanRequest(BXException error, string? tag, Signal<int, string, string?> signal)
    {
        if (pendingClanJoin is { } request && error.request?.GetURL().Contains(request.Clan) == true)
        {
            pendingClanJoin = null;
            OnClanAutoJoinedFailureEvent.Raise(error.err_code, NameOf(error), tag);
        }

        Fail(signal, error, tag);
    }

    /// <summary>Handles requests that never reached the server: they raise no other event.</summary>
    void OnClanUnanswered(BXException error, string? tag)
    {
        var address = error.request?.GetURL() ?? "";
        if (address.EndsWith("/membership/requests"))
            player?.clan?.requests.bIsBusy = false;
        else if (address == $"groups/clan/{player?.clan?.id}")
            eventUpdates.Remove(tag);
    }

    void OnClanFounded(BXUser owner, BXClan backendClan, string? tag)
    {
        var isOwn = IsCurrentPlayer(owner);
        if (isOwn)
        {
            InitializeClan(backendClan);
            player!.clan!.AddMember(owner, ClanRole.owner);
            player.clan.SetRole(player.userName, ClanRole.owner);   // also in the player's own record
            InitializeClanScores();
        }

        OnSuccess(backendClan, tag);
        if (isOwn)
            OnPlayerJoinedClanEvent.Raise(player!.clan!.name, player.clan.id);

        OnCreateClanSuccessEvent.Raise(GetOrCreateClan(backendClan), tag);
    }

    void HandleClanLeft(BXUser user, BXClan leftClan, string? tag, Action notify)
    {
        var isCurrentPlayer = IsCurrentPlayer(user);
        if (isCurrentPlayer)
            player!.ClearClan();

        OnSuccess(leftClan, tag);
        if (isCurrentPlayer)
            OnPlayerLeftClanEvent.Raise(leftClan.name ?? "", leftClan.IdToString());

        notify();
    }

    void OnClanChanged(BXUser user, BXClan backendClan, string? tag)
    {
        if (clan is { } ownClan && ownClan.id == backendClan.IdToString())
        {
            ownClan.CopyFrom(backendClan);
            if (eventUpdates.Remove(tag))
                OnUpdateClanExistingEventsDataSuccessEvent.Raise(ownClan.existingEventsData, tag);
        }

        OnSuccess(backendClan, tag);
        OnClanUpdateSuccessEvent.Raise(GetOrCreateClan(backendClan), tag);
    }

    void OnClanChangeRefused(BXException error, string? tag)
    {
        if (eventUpdates.Remove(tag))
            OnUpdateClanExistingEventsDataFailureEvent.Raise(error.err_code, NameOf(error), tag);

        FailWithData(OnClanUpdateFailureEvent, error, tag);
    }
}
