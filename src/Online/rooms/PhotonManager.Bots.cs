using Brevix;

namespace Kestrova;

/// Members whom the game plays. The server knows nothing of them: each client keeps them in its copy of the room, and the master tells how they are.
public sealed partial class PhotonManager
{
    const int SecondsBetweenBotNews = 4;

    readonly SortedSet<int> BotsDirtyList = [];
    int BotsDataDirtyTimestamp;
    bool IsBusyUpdatingBotsData;

    /// The next that was prepared and whose number nobody has.
    public void AddBot()
    {
        if (!IsMaster || IsUserRoomFull)
            return;
        var next = roomDetails?.bots?.Where(bot => bot.an > 0 && HasGone(bot.an) && !PlayersData.ContainsKey(bot.an)).MinBy(bot => bot.an);
        if (next != null)
            Client.WriteRoom(new() { [BotDataKeyPrefix + next.an] = WireJson.Write(next.Written()), [LastTimestampKey] = ServerTime });
    }

    /// Into this client's copy of the room.
    public bool AddBot(PhotonPlayerData botData)
    {
        if (Room is not { } room || !botData.IsBot || UsersConnectedInRoom >= UsersMax)
            return false;
        var number = botData.an < 1 ? UsersConnectedInRoom + 1 : botData.an;
        if (room.Find(number) != null)
            return false;
        botData.SetActorNumber(number);
        room.Put(new(number, botData.NickName, false, botData.AsValues(ServerTime)) { IsVirtual = true });
        return true;
    }

    void RefreshBotData(PhotonPlayerData botData)
    {
        if (Room is not { } room || !botData.IsBot || room.Find(botData.an) == null && !AddBot(botData))
            return;   // or there is no seat for him
        if (!PlayersData.TryGetValue(botData.an, out var known))
            PlayersData[botData.an] = known = new(botData.an, null, null, null, null);
        else if (!known.IsBot && known.details != null)
            return;   // a person has the place
        known.Copy(botData);
    }

    void Take(PhotonPlayerData? bot)
    {
        if (bot == null)
            return;
        if (AddBot(bot))
            Enter(Room!.Find(bot.an)!);
        else
            RefreshBotData(bot);
    }

    /// True when there was somebody to read.
    bool TakeBot(string key, string? text)
    {
        if (text == null)
            RemoveBot(key);
        if (string.IsNullOrEmpty(text))
            return false;
        IsBusyUpdatingBotsData = false;
        if (PhotonPlayerData.Read(WireJson.Read(text)) is not { } bot)
            return false;
        Take(bot);
        return true;
    }

    void RemoveBot(string key)
    {
        if (Room?.Values.Find<string>(key) is not { Length: > 0 } || !int.TryParse(key[BotDataKeyPrefix.Length..], out var number))
            return;
        var gone = new RoomValues { [key] = null, [LastTimestampKey] = ServerTime };
        Room.Values.Merge(gone);
        if (number == MyActorNumber || IsMaster)
            Client.WriteRoom(gone);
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

    /// They are where the master is.
    public void RefreshBotScreenData(PhotonPlayerData masterData)
    {
        foreach (var bot in PlayersData.Values.Where(member => member.IsBot))
            bot.CopyScreen(masterData);
    }

    /// Marks one for the next news of all, and tells the others at once when asked to. True when it was sent, or will be.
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

    /// A changed part of a member. False when it has to be told again.
    public bool SendChanges(RoomMember member, RoomValues changed, bool bUpdateLocally)
    {
        if (!member.IsVirtual && !bUpdateLocally)
            return Client.WriteMember(member.Number, changed);
        member.Values.Merge(changed);
        return member.IsVirtual && IsMaster ? RaiseUpdatePropertiesEvent(member.Number, changed, bUpdateNow: false) : IsUserConnectedToRoom;
    }

    public void UpdateBot(PhotonPlayerData botData)
    {
        if (!IsMaster || !botData.IsBot || botData.an < 1)
            return;
        (IsBusyUpdatingBotsData, BotsDataDirtyTimestamp) = (true, ServerTime);
        BotsDirtyList.Remove(botData.an);   // what changes from now on goes with the next news
        Client.WriteRoom(News(new() { [LastTimestampKey] = ServerTime }, botData));
    }

    public void UpdateAllBots()
    {
        if (!IsMaster || PlayersData.Count < 2)
            return;
        var all = PlayersData.Values.Where(member => member.IsBot).Aggregate(new RoomValues(), News);
        if (all.Count == 0)
            return;
        BotsDataDirtyTimestamp = ServerTime;
        BotsDirtyList.Clear();
        all[LastTimestampKey] = ServerTime;
        Client.WriteRoom(all);
    }

    RoomValues News(RoomValues values, PhotonPlayerData bot)
    {
        values[BotDataKeyPrefix + bot.an] = WireJson.Write(bot.Written());
        if (Room!.Values.TryGetValue(ScoreDataKey + bot.an, out var score))
            values[ScoreDataKey + bot.an] = score;
        return values;
    }

    void SendBots()
    {
        if (IsBusyUpdatingBotsData || BotsDirtyList.Count == 0 || unchecked(ServerTime - BotsDataDirtyTimestamp) / 1000 < SecondsBetweenBotNews)
            return;
        if (BotsDirtyList.Count > 1)
            UpdateAllBots();
        else if (PlayersData.Count > 1 && GetPlayerData(BotsDirtyList.Min) is { } bot)
            UpdateBot(bot);
    }
}
