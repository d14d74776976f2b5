using System.Text.Json;
using Brevix;
using static Brevix.Events.Groups.Clan;

namespace Kestrova;

/// <summary>Finding, founding and leaving clans. Calls that the player may not make do nothing and raise no event.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>Tags of updates that change the clan's event data.</summary>
    readonly List<string?> eventUpdates = [];

    /// <summary>All clans, and those that the last search has found.</summary>
    public List<HV_Clan> Clans { get; private set; } = [];
    List<HV_Clan> foundClans = [];

    /// <summary>The clan that has admitted the player, until its details and members are known.</summary>
    (string Clan, string? Tag, double AskedAt)? entering;

    /// <summary>The clan of the logged-in player, if any.</summary>
    HV_Clan? clan => IsLoginCreated && isPlayerValid ? player!.clan : null;

    partial void HearClans()
    {
        Hear(OnClanListRetrieved, (clans, tag) => ListClans(Clans = Read(clans), OnListClansSuccessEvent, tag));
        Hear(OnClanSearchCompleted, (clans, _, tag) => ListClans(foundClans = Read(clans), OnSearchClansSuccessEvent, tag));
        Hear(OnClanDetailsRetrieved, OnClanDetails);
        Hear(OnClanDetailsFailed, (error, tag) => OnEnteringRefused(error, tag, OnClanInfoFailureEvent));
        Hear(OnClanCreated, OnClanFounded);
        Hear(OnClanLeft, (user, left, tag) => LeftClan(user, left, tag, () => OnLeaveClanSuccessEvent.Raise(tag)));
        Hear(OnClanDeleted, (user, left, _, tag) => LeftClan(user, left, tag, () => OnDeleteClanSuccessEvent.Raise(left.name ?? "", left.IdToString(), tag)));
        Hear(OnClanUpdated, OnClanChanged);
        Hear(OnClanUpdateFailed, OnClanChangeRefused);
        Hear(OnClanCreationFailed, (error, tag) => FailWithData(OnCreateClanFailureEvent, error, tag));
        Relay(OnClanListFailed, OnListClansFailureEvent);
        Relay(OnClanSearchFailed, OnSearchClansFailureEvent);
        Relay(OnClanLeaveFailed, OnLeaveClanFailureEvent);
        Relay(OnClanDeletionFailed, OnDeleteClanFailureEvent);
        Hear(Events.BXManager.OnServerError, OnClanUnanswered);
        HearClanMembers();
        HearClanFeed();
        HearClanHoldings();
    }

    partial void ForgetClans()
    {
        Clans = [];
        foundClans = [];
        entering = null;
        ClanRoles = new();
        eventUpdates.Clear();
        player?.ClearClan();
    }

    partial void AdvanceClans(double seconds)
    {
        if (clan?.lockData is { } held && held.Update())
            OnClanLockExpired.Raise();

        if (entering is var (id, tag, askedAt) && Now - askedAt > 30)
            EnterClan(id, tag);   // no reply came
    }

    void FailWithData(Signal<int, string, JsonMap?, string?> told, BXException error, string? tag)
    {
        OnFaliure(error, tag);
        told.Raise(error.err_code, NameOf(error), error.extra_data, tag);
    }

    static List<HV_Clan> Read(List<BXClan> clans) => clans.ConvertAll(clan => HV_Clan.Create(clan)!);

    void ListClans(List<HV_Clan> clans, Signal<List<HV_Clan>, string?> told, string? tag)
    {
        OnSuccess(clans, tag);
        told.Raise(clans, tag);
    }

    /// <summary>The game's record of a clan: the player's own, one that was found, or a new one with what the reply tells.</summary>
    HV_Clan Known(BXUserGroup group) => player?.clan is { } own && own.id == group.IdToString() ? own
        : foundClans.Find(found => found.id == group.IdToString())
        ?? (group is BXClan clan ? HV_Clan.Create(clan)! : new() { id = group.IdToString(), name = group.name ?? "" });

    /// <summary>A clan as requests need it.</summary>
    public BXClan GetClan(string clanID) => player?.clan is { } own && own.id == clanID ? own.ToBackend() : new(clanID);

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
            Groups.Manager.CreateClan(CurrentPlayerUser!, Said(attribs), tag);
    }

    /// <summary>Adds attributes that the backend needs in each update; empty ones change nothing.</summary>
    static JsonMap Said(JsonMap attribs)
    {
        foreach (var own in new[] { "customData", "extra", "existingEventsData" })
            attribs.TryAdd(own, "");

        return HV_Clan.PopulateClanAttribs(attribs);
    }

    public void UpdateClan(JsonMap attribs, string? tag)
    {
        if (clan is { } own && attribs.Count > 0 && InitialCheck(tag))
            Groups.Manager.UpdateClan(own.ToBackend(), CurrentPlayerUser!, Said(attribs), TAG: tag);
    }

    public void UpdateClanExistingEventsData(string? tag)
    {
        if (clan is not { } own || !InitialCheck(tag))
            return;

        eventUpdates.Add(tag);
        JsonMap events = new() { ["existingEventsData"] = JsonSerializer.Serialize(own.existingEventsData) };
        Groups.Manager.UpdateClan(own.ToBackend(), CurrentPlayerUser!, Said(events), TAG: tag);
    }

    /// <summary>Empty when the clan has no data for this event.</summary>
    public string GetExistingClanEventsData(string eventID) => clan?.existingEventsData.GetValueOrDefault(eventID) ?? "";

    public void LeaveClan(string? tag)
    {
        if (clan is { } own && InitialCheck(tag))
            Groups.Manager.LeaveClan(own.ToBackend(), CurrentPlayerUser!, tag);
    }

    /// <summary>Deletes the player's own clan. <paramref name="bForced"/> deletes it even while it has other members.</summary>
    public void DeleteClan(bool bForced, string? tag)
    {
        if (clan is { } own && player!.user.bIsClanOwner && InitialCheck(tag))
            Groups.Manager.DeleteClan(own.ToBackend(), CurrentPlayerUser!, bForced, tag);
    }

    /// <summary>Makes a clan the player's own, and fetches what belongs to it.</summary>
    void InitializeClan(BXClan from)
    {
        if (!isPlayerValid || from.id == default || !player!.SetClan(from))
            return;

        if (HV_GlobalInventory.Count == 0)
            LoadGlobalInventory(null);   // members ask each other for items

        GetClanSavedData(player.clan!, null, null);
        StartClanActivityPolling(0, null);
    }

    /// <summary>Fetches all details of a clan that the player has joined. The list of its members ends this.</summary>
    void EnterClan(string clanId, string? tag)
    {
        entering = (clanId, tag, Now);
        GetClanInfo(clanId, tag);
    }

    void OnClanDetails(BXClan from, string? tag)
    {
        var isEntering = entering?.Clan == from.IdToString();
        if (isEntering || player?.IsJoinedToClan(from.IdToString()) == true)
            InitializeClan(from);

        if (isEntering)
            GetClanMembers(tag);

        OnSuccess(from, tag);
        OnClanInfoSuccessEvent.Raise(clan is { } own && own.id == from.IdToString() ? own : HV_Clan.Create(from)!, tag);
    }

    void OnEnteringRefused(BXException error, string? tag, Signal<int, string, string?> told)
    {
        if (entering is var (id, _, _) && error.request?.GetURL().Contains(id) == true)
        {
            entering = null;
            OnClanAutoJoinedFailureEvent.Raise(error.err_code, NameOf(error), tag);
        }

        Fail(told, error, tag);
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

    void OnClanFounded(BXUser owner, BXClan from, string? tag)
    {
        var isOwn = IsPlayer(owner);
        if (isOwn)
        {
            InitializeClan(from);
            player!.clan!.AddMember(owner, ClanRole.owner);
            player.clan.SetRole(player.userName, ClanRole.owner);
            UpdateClanProfileScores(firstScores, null, null);
        }

        OnSuccess(from, tag);
        if (isOwn)
            OnPlayerJoinedClanEvent.Raise(player!.clan!.name, player.clan.id);

        OnCreateClanSuccessEvent.Raise(Known(from), tag);
    }

    void LeftClan(BXUser user, BXClan left, string? tag, Action tell)
    {
        var isPlayer = IsPlayer(user);
        if (isPlayer)
            player!.ClearClan();

        OnSuccess(left, tag);
        if (isPlayer)
            OnPlayerLeftClanEvent.Raise(left.name ?? "", left.IdToString());

        tell();
    }

    void OnClanChanged(BXUser user, BXClan from, string? tag)
    {
        if (clan is { } own && own.id == from.IdToString())
        {
            own.CopyFrom(from);
            if (eventUpdates.Remove(tag))
                OnUpdateClanExistingEventsDataSuccessEvent.Raise(own.existingEventsData, tag);
        }

        OnSuccess(from, tag);
        OnClanUpdateSuccessEvent.Raise(Known(from), tag);
    }

    void OnClanChangeRefused(BXException error, string? tag)
    {
        if (eventUpdates.Remove(tag))
            OnUpdateClanExistingEventsDataFailureEvent.Raise(error.err_code, NameOf(error), tag);

        FailWithData(OnClanUpdateFailureEvent, error, tag);
    }
}
