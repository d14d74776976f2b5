using System.Globalization;
using Brevix;

namespace Kestrova;

/// Texts that the backend keeps for players, under keys of the game's own.
public sealed partial class HV_AsyncMultiplayer
{
    const string Latest = "latest", HVPlugin_dataKey = "HVPlugin";

    long saveDataLastModified;

    /// The player's own, as far as they are known here. None before he is logged in.
    public Dictionary<string, string>? SavedData { get; private set; }

    /// Something is being written.
    public bool IsSaveDataBusy { get; private set; }

    partial void HearStorage()
    {
        Hear(Events.Storage.OnStateRetrieved, OnSavedData);
        Relay(Events.Storage.OnStateRetrievalFailed, OnGetUserSavedDataFailureEvent);
        Hear(Events.Storage.OnStateUpdated, (user, _, state, tag) =>
        {
            IsSaveDataBusy = false;
            OnSuccess(state, tag);
            OnUpdatePlayerSavedDataSuccessEvent.Raise(HV_User.Create(user)!, IsRemembered(user) ? SavedData ??= Texts(state) : Texts(state), tag);
        });
        Hear(Events.Storage.OnStateUpdateFailed, (error, tag) =>
        {
            IsSaveDataBusy = false;
            Fail(OnUpdatePlayerSavedDataFailureEvent, error, tag);
        });
        Hear(Events.BXManager.OnServerError, (_, _) => IsSaveDataBusy = false);
    }

    bool IsRemembered(BXUser user) => IsLoginCreated && NameOf(user) == userName;

    static Dictionary<string, string> Texts(BXAppState state) =>
        state.entries.DistinctBy(entry => entry.key).ToDictionary(entry => entry.key ?? "", entry => entry.value as string ?? "");

    /// Those keys, or all.
    public void GetUserSavedData(string uName, List<string>? keys, string? version, string? tag)
    {
        if (HV_ServerLayer.IsEnabled && GetUser(uName) is { } user && InitialCheck(tag))
            user.FetchAppState(Or(version, Latest), keys, tag);
    }

    void OnSavedData(BXUser user, string version, BXAppState state, string? tag)
    {
        var texts = Texts(state);
        if (IsRemembered(user) && version == Latest)
        {
            Learn(texts, state);
            texts = SavedData!;
        }
        OnSuccess(state, tag);
        OnGetUserSavedDataSuccessEvent.Raise(HV_User.Create(user)!, texts, version, tag);
    }

    /// What was written here since holds; what isn't known here yet comes in any case.
    void Learn(Dictionary<string, string> texts, BXAppState state)
    {
        SavedData ??= [];
        DateTimeOffset.TryParse(state.entries.FirstOrDefault()?.last_modified, CultureInfo.InvariantCulture, out var date);
        var (modified, isNewer) = (date.ToUnixTimeSeconds(), date.ToUnixTimeSeconds() > saveDataLastModified);
        foreach (var (key, value) in texts)
            if (isNewer || !SavedData.ContainsKey(key))
                SavedData[key] = value;
        saveDataLastModified = Math.Max(modified, saveDataLastModified);
    }

    /// All that is known goes along, unless these are to be all. Forced: also while something is being written.
    public void UpdatePlayerSavedData(IReadOnlyDictionary<string, string> data, bool bOverWriteAll, bool bForced, string? tag)
    {
        if (IsSaveDataBusy && !bForced || !IsLoginCreated || data.Count == 0 || !HV_ServerLayer.IsEnabled)
            return;
        if (SavedData != null)
            Remember(data, bOverWriteAll);
        if (GetUser(loginType, userName) is not { } user || !InitialCheck(tag))
            return;
        IsSaveDataBusy = true;
        user.UpdateAppState(SavedData ?? data, Latest, tag, bOverWriteAll);
    }

    void Remember(IReadOnlyDictionary<string, string> data, bool isAll)
    {
        if (isAll)
            SavedData!.Clear();
        else
            saveDataLastModified = TimeInSeconds;
        foreach (var (key, value) in data)
            SavedData![key] = value;
    }

    /// Goes along with the next write.
    public void HVPlugin_SetData(Dictionary<string, object?>? data) =>
        SavedData?[HVPlugin_dataKey] = data is { Count: > 0 } ? WireJson.Write(data) : "";

    /// None when nothing can be read.
    public IReadOnlyDictionary<string, object?>? HVPlugin_GetData() =>
        isPlayerValid && WireJson.Read(SavedData?.GetValueOrDefault(HVPlugin_dataKey)) is { Count: > 0 } data ? data : null;

    partial void ForgetStorage() => (SavedData, saveDataLastModified, IsSaveDataBusy) = (null, 0, false);
}
