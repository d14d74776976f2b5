using System.Globalization;
using Brevix;

namespace Kestrova;

/// <summary>Texts that the backend keeps for players, under the game's own keys.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    const string LatestVersion = "latest";
    const string HVPlugin_dataKey = "HVPlugin";

    /// <summary>The time of the newest known change, in seconds since 1970.</summary>
    long saveDataLastModified;

    /// <summary>The player's own texts, as far as they are known here; null before the login.</summary>
    public Dictionary<string, string>? SavedData { get; private set; }

    /// <summary>True while texts are being sent.</summary>
    public bool IsSaveDataBusy { get; private set; }

    partial void SubscribeToStorage()
    {
        Subscribe(Events.Storage.OnStateRetrieved, OnSavedData);
        Relay(Events.Storage.OnStateRetrievalFailed, OnGetUserSavedDataFailureEvent);
        Subscribe(Events.Storage.OnStateUpdated, (user, _, state, tag) =>
        {
            IsSaveDataBusy = false;
            OnSuccess(state, tag);
            var texts = ReadTexts(state);
            if (IsLocalUser(user))
            {
                SavedData ??= texts;
                texts = SavedData;
            }

            OnUpdatePlayerSavedDataSuccessEvent.Raise(HV_User.Create(user)!, texts, tag);
        });
        Subscribe(Events.Storage.OnStateUpdateFailed, (error, tag) =>
        {
            IsSaveDataBusy = false;
            Fail(OnUpdatePlayerSavedDataFailureEvent, error, tag);
        });
        Subscribe(Events.BXManager.OnServerError, (_, _) => IsSaveDataBusy = false);
    }

    bool IsLocalUser(BXUser user) => IsLoginCreated && NameOf(user) == userName;

    static Dictionary<string, string> ReadTexts(BXAppState state) =>
        state.entries.DistinctBy(entry => entry.key).ToDictionary(entry => entry.key ?? "", entry => entry.value as string ?? "");

    /// <summary>Fetches the texts with these keys, or all.</summary>
    public void GetUserSavedData(string uName, List<string>? keys, string? version, string? tag)
    {
        if (HV_ServerLayer.IsEnabled && GetUser(uName) is { } user && InitialCheck(tag))
            user.FetchAppState(TextOrDefault(version, LatestVersion), keys, tag);
    }

    void OnSavedData(BXUser user, string version, BXAppState state, string? tag)
    {
        var texts = ReadTexts(state);
        if (IsLocalUser(user) && version == LatestVersion)
        {
            MergeSavedData(texts, state);
            texts = SavedData!;
        }

        OnSuccess(state, tag);
        OnGetUserSavedDataSuccessEvent.Raise(HV_User.Create(user)!, texts, version, tag);
    }

    /// <summary>Merges texts from the backend. Newer ones replace those here; older ones only add missing keys.</summary>
    void MergeSavedData(Dictionary<string, string> texts, BXAppState state)
    {
        SavedData ??= [];
        DateTimeOffset.TryParse(state.entries.FirstOrDefault()?.last_modified, CultureInfo.InvariantCulture, out var date);
        var modified = date.ToUnixTimeSeconds();
        var isNewer = modified > saveDataLastModified;
        foreach (var (key, value) in texts)
            if (isNewer || !SavedData.ContainsKey(key))
                SavedData[key] = value;

        saveDataLastModified = Math.Max(modified, saveDataLastModified);
    }

    /// <summary>
    /// Saves texts along with all others known here; with <paramref name="bOverWriteAll"/>, only these stay. While others are being sent, it does nothing
    /// without <paramref name="bForced"/>.
    /// </summary>
    public void UpdatePlayerSavedData(IReadOnlyDictionary<string, string> data, bool bOverWriteAll, bool bForced, string? tag)
    {
        if ((IsSaveDataBusy && !bForced) || !IsLoginCreated || data.Count == 0 || !HV_ServerLayer.IsEnabled)
            return;

        if (SavedData != null)
            Remember(data, bOverWriteAll);

        if (GetUser(loginType, userName) is not { } user || !InitialCheck(tag))
            return;

        IsSaveDataBusy = true;
        user.UpdateAppState(SavedData ?? data, LatestVersion, tag, bOverWriteAll);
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

    /// <summary>Changes the plugins' data here. They are sent with the next change of the player's texts.</summary>
    public void HVPlugin_SetData(Dictionary<string, object?>? data) =>
        SavedData?[HVPlugin_dataKey] = data is { Count: > 0 } ? WireJson.Write(data) : "";

    /// <summary>Null when the data are missing or unreadable.</summary>
    public IReadOnlyDictionary<string, object?>? HVPlugin_GetData() =>
        isPlayerValid && WireJson.Read(SavedData?.GetValueOrDefault(HVPlugin_dataKey)) is { Count: > 0 } data ? data : null;

    partial void ForgetStorage()
    {
        SavedData = null;
        saveDataLastModified = 0;
        IsSaveDataBusy = false;
    }
}
