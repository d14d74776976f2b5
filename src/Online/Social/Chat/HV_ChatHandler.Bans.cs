namespace Kestrova;

/// <summary>Players whose messages the player doesn't want to see. The list is one of the texts that the backend keeps for the player.</summary>
public sealed partial class HV_ChatHandler
{
    const string ChatBanList = "ChatBanList";

    /// <summary>Reads the list if it is known already; otherwise OnSavedData does so later.</summary>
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

    /// <summary>Hides a player's messages. False if the player isn't in any channel here, or is banned already.</summary>
    public bool Ban(string uName) => ChangeBan(uName, wasBanned: false, () => BanUser(ChatNick.FromUserName(uName)));

    public bool Unban(string uName) => ChangeBan(uName, wasBanned: true, () => UnbanUser(ChatNick.FromUserName(uName)));

    bool ChangeBan(string uName, bool wasBanned, Action change)
    {
        if (HV_Player.IsMe(uName) || IsBanned(ChatNick.FromUserName(uName)) != wasBanned || !ChatChannelsConnected.Exists(channel => channel.HasUser(uName)))
            return false;

        change();
        HV_AsyncMultiplayer.Instance?.UpdatePlayerSavedData(
            new Dictionary<string, string> { [ChatBanList] = string.Join('$', BanList) }, bOverWriteAll: false, bForced: true, null);
        return true;
    }
}
