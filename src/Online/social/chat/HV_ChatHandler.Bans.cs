namespace Kestrova;

/// Whom he doesn't want to hear. The backend keeps them with his saved data.
public sealed partial class HV_ChatHandler
{
    const string ChatBanList = "ChatBanList";

    /// The game may know them only later.
    void ReadBanList() => AddBans(HV_AsyncMultiplayer.Instance?.SavedData);

    void OnSavedData(HV_User user, IReadOnlyDictionary<string, string> data, string? version, string? tag)
    {
        if (HV_Player.IsMe(user.userName))
            AddBans(data);
    }

    void AddBans(IReadOnlyDictionary<string, string>? saved)
    {
        foreach (var nick in saved?.GetValueOrDefault(ChatBanList)?.Split('$', StringSplitOptions.RemoveEmptyEntries) ?? [])
            BanUser(nick);
    }

    /// False for whomever he doesn't meet here, and when there is nothing to do.
    public bool Ban(string uName) => Change(uName, isBanned: false, () => BanUser(ChatNick.Of(uName)));

    public bool Unban(string uName) => Change(uName, isBanned: true, () => UnbanUser(ChatNick.Of(uName)));

    bool Change(string uName, bool isBanned, Action change)
    {
        if (HV_Player.IsMe(uName) || IsBanned(ChatNick.Of(uName)) != isBanned || !ChatChannelsConnected.Exists(channel => channel.HasUser(uName)))
            return false;
        change();
        HV_AsyncMultiplayer.Instance?.UpdatePlayerSavedData(
            new Dictionary<string, string> { [ChatBanList] = string.Join('$', BanList) }, bOverWriteAll: false, bForced: true, null);
        return true;
    }
}
