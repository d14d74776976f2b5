using Brevix;

namespace Kestrova;

/// <summary>Computer players, whom the server doesn't know. Each client keeps them in its copy of the room, and the master writes their values.</summary>
public sealed partial class PhotonManager
{
    /// <summary>In seconds.</summary>
    const int BotUpdateInterval = 4;

    /// <summary>Letters of a computer player's data. Honest ones have 800.</summary>
    const int MaxBotLength = 8 << 10;

    readonly SortedSet<int> BotsDirtyList = [];

    /// <summary>Server time at which computer players last changed or were sent. The next update waits <see cref="BotUpdateInterval"/> from then.</summary>
    int BotsDataDirtyTimestamp;
    bool IsBusyUpdatingBotsData;

    /// <summary>Adds the next prepared computer player whose number is free.</summary>
    public void AddBot()
    {
        if (!IsMaster || IsUserRoomFull)
            return;

        var next = roomDetails?.bots?.Where(bot => bot.an > 0 && IsMissingFromRoom(bot.an) && !PlayersData.ContainsKey(bot.an)).MinBy(bot => bot.an);
        if (next != null)
            Client.WriteRoom(new() { [BotDataKeyPrefix + next.an] = WireJson.Write(next.ToJsonMap()), [LastTimestampKey] = ServerTime });
    }

    /// <summary>Adds a computer player to this client's copy of the room.</summary>
    public bool AddBot(PhotonPlayerData botData)
    {
        if (Room is not { } room || !botData.IsBot || UsersConnectedInRoom >= UsersMax)
            return false;

        var number = botData.an < 1 ? room.Members.Count + 1 : botData.an;
        if (room.Find(number) != null)
            return false;

        botData.SetActorNumber(number);
        room.Put(new(number, botData.NickName, isLocal: false, botData.CreateUpdatedValues(ServerTime)) { IsBot = true });
        return true;
    }

    void RefreshBotData(PhotonPlayerData botData)
    {
        if (Room is not { } room || !botData.IsBot)
            return;

        if (room.Find(botData.an) is not { IsBot: true } && !AddBot(botData))
            return;   // a human player has this place, or the room is full

        if (!PlayersData.TryGetValue(botData.an, out var existing))
        {
            existing = new(botData.an, null, null, null, null);
            PlayersData[botData.an] = existing;
        }
        else if (!existing.IsBot && existing.details != null)
            return;   // a human player has this place

        existing.Copy(botData);   // takes over what is newer in botData
    }

    void AddOrRefreshBot(PhotonPlayerData? bot)
    {
        if (bot == null)
            return;

        if (AddBot(bot))
            HandleMemberEntered(Room!.Find(bot.an)!);
        else
            RefreshBotData(bot);
    }

    /// <summary>Adds or updates a computer player from the room's values, or removes them if the text is null. False when there is none now.</summary>
    bool ApplyBot(string key, string? text)
    {
        if (text == null)
            RemoveBot(key);

        if (string.IsNullOrEmpty(text))
            return false;

        IsBusyUpdatingBotsData = false;
        if (PhotonPlayerData.Read(WireJson.Read(text)) is not { } bot)
            return false;

        AddOrRefreshBot(bot);
        return true;
    }

    void RemoveBot(string key)
    {
        if (Room?.Values.Find<string>(key) is not { Length: > 0 } || !int.TryParse(key[BotDataKeyPrefix.Length..], out var number))
            return;

        var removedValues = new RoomValues { [key] = null, [LastTimestampKey] = ServerTime };
        Room.Values.Merge(removedValues);
        if (number == MyActorNumber || IsMaster)
            Client.WriteRoom(removedValues);

        OnBotRemoved.Raise(number);
    }

    void RemoveBotIfPlayerPresent(PhotonPlayerData playerData)
    {
        if (!playerData.IsBot)
            RemoveBot(BotDataKeyPrefix + playerData.an);
    }

    void ReLoadAllBotsData()
    {
        foreach (var (key, value) in Room!.Values.Where(value => value.Key.StartsWith(BotDataKeyPrefix, StringComparison.Ordinal)).ToList())
            if (UsersConnectedInRoom < UsersMax && PhotonPlayerData.Read(WireJson.Read(value as string)) is { } bot)
                RefreshBotData(bot);
    }

    /// <summary>Moves the computer players to the master's screen.</summary>
    public void RefreshBotScreenData(PhotonPlayerData masterData)
    {
        foreach (var bot in PlayersData.Values.Where(member => member.IsBot))
            bot.CopyScreen(masterData);
    }

    /// <summary>Marks a computer player for the next update. <paramref name="bUpdateNow"/> sends the values at once, too. True when they were sent, or will be.</summary>
    public bool RaiseUpdatePropertiesEvent(int an, RoomValues properties, bool bUpdateNow)
    {
        if (IsPlayerBot(an))
        {
            BotsDataDirtyTimestamp = ServerTime;
            BotsDirtyList.Add(an);
        }

        if (!bUpdateNow)
            return IsUserConnectedToRoom;

        properties["an"] = an;
        return Client.Raise(UpdatePlayerPropertiesCode, properties);
    }

    public bool RaiseAddBotEvent(int an, string nick) => Client.Raise(UpdateBotCode, new RoomValues { ["an"] = an, ["nick"] = nick });

    /// <summary>Sends a member's changed values. <paramref name="isLocalForNow"/> changes only this client's copy for now. False when the caller must retry.</summary>
    public bool SendChanges(RoomMember member, RoomValues changes, bool isLocalForNow)
    {
        if (!member.IsBot && !isLocalForNow)
            return Client.WriteMember(member.Number, changes);

        member.Values.Merge(changes);
        return member.IsBot && IsMaster ? RaiseUpdatePropertiesEvent(member.Number, changes, bUpdateNow: false) : IsUserConnectedToRoom;
    }

    public void UpdateBot(PhotonPlayerData botData)
    {
        if (!IsMaster || !botData.IsBot || botData.an < 1)
            return;

        BotsDataDirtyTimestamp = ServerTime;
        BotsDirtyList.Remove(botData.an);   // later changes go with the next update
        var values = new RoomValues();
        AddBotValues(values, botData);
        if (values.Count == 0)
            return;

        IsBusyUpdatingBotsData = true;
        values[LastTimestampKey] = ServerTime;
        Client.WriteRoom(values);
    }

    public void UpdateAllBots()
    {
        if (!IsMaster || PlayersData.Count < 2)
            return;

        var all = new RoomValues();
        foreach (var bot in PlayersData.Values.Where(member => member.IsBot))
            AddBotValues(all, bot);

        if (all.Count == 0)
            return;

        BotsDataDirtyTimestamp = ServerTime;
        BotsDirtyList.Clear();
        all[LastTimestampKey] = ServerTime;
        Client.WriteRoom(all);
    }

    /// <summary>Leaves out a computer player whom an earlier master has filled with nonsense: the services throw out a player who sends too much.</summary>
    void AddBotValues(RoomValues values, PhotonPlayerData bot)
    {
        var data = WireJson.Write(bot.ToJsonMap());
        if (data.Length > MaxBotLength)
            return;

        values[BotDataKeyPrefix + bot.an] = data;
        if (Room!.Values.TryGetValue(ScoreDataKey + bot.an, out var score))
            values[ScoreDataKey + bot.an] = score;
    }

    void SendBots()
    {
        if (IsBusyUpdatingBotsData || BotsDirtyList.Count == 0 || unchecked(ServerTime - BotsDataDirtyTimestamp) / 1000 < BotUpdateInterval)
            return;

        if (BotsDirtyList.Count > 1)
            UpdateAllBots();
        else if (PlayersData.Count > 1 && GetPlayerData(BotsDirtyList.Min) is { } bot)
            UpdateBot(bot);
    }
}
