/*
 * Keeps PlayersData in step with the members of the room and handles the change of master. Enter
 * serves both people and bots: it refreshes the member's data, asks MayStay, and then either kicks
 * the member or raises OnPlayerConnected. When the master changes, a bot passes the lead on, and
 * the client that now leads sends the bots' data and checks whether the match can start.
 */
namespace Kestrova;

/// Who is in the room, and who leads it.
public sealed partial class PhotonManager
{
    void RefreshAllPlayersData()
    {
        // Loops over a copy, as changing the members during the loop would throw.
        foreach (var member in Room!.Members.ToList())
            RefreshPlayerData(member, member.Values);
    }

    PhotonPlayerData RefreshPlayerData(RoomMember player, RoomValues changedProps)
    {
        if (!PlayersData.TryGetValue(player.Number, out var data))
            PlayersData[player.Number] = data = new(player.Number, null, null, null, null);
        data.RefreshData(player, changedProps);
        return data;
    }

    /// Exactly one person, all others are played by the game.
    public void RefreshIsSinglePlayer()
    {
        // One person and three bots give true, two people false. With no data the flag stays as it
        // was.
        if (PlayersData.Count > 0)
            IsSinglePlayer = PlayersData.Values.Count(member => !member.IsBot) == 1;
    }

    void IRoomCalls.Entered(RoomMember player) => Enter(player);

    void Enter(RoomMember player)
    {
        // Must be read before the refresh: a person may arrive under a bot's number. Removing the
        // old entry keeps the bot's data from passing to that person.
        var tookOver = GetPlayerData(player.Number) is { IsBot: true } && !player.IsVirtual && !player.Values.Find<bool>(IsBotKey);
        if (tookOver)
            PlayersData.Remove(player.Number);
        var data = RefreshPlayerData(player, player.Values);
        // The server's word that somebody has returned doesn't count for a person who has just
        // taken over a bot's number.
        var isRejoin = data.details is { m: > 0 } || !tookOver && player.HasRejoined;
        if (!MayStay(data, isRejoin && !data.IsBot, data.LastTimestamp))
        {
            Kick(player.Number);
            return;
        }
        // Listeners hear of the person before RemoveBot raises OnBotRemoved for the same number.
        OnPlayerConnected.Raise(player, data, isRejoin && !data.IsBot);
        RemoveBotIfPlayerPresent(data);
    }

    /// Before the match his place and his number are free for another.
    void IRoomCalls.Left(RoomMember player)
    {
        var isGone = HasGone(player.Number);
        OnPlayerDisconnected.Raise(player.Number, player.Nick, isGone);
        if (isGone && Screen < eScreen.Ingame)
            PlayersData.Remove(player.Number);
    }

    public void Kick(int actorNumber)
    {
        if (IsMaster && Room!.Find(actorNumber) != null)
            Client.Kick(actorNumber);
    }

    void IRoomCalls.MasterSwitched(RoomMember master)
    {
        // If the lead was passed on, this switch isn't announced. PassMasterOn stops at the first
        // person for whom SetMaster succeeds and otherwise tries this client.
        if (IsPlayerBot(master.Number) && PassMasterOn())
            return;
        if (master.IsLocal || IsMaster)
        {
            UpdateAllBots();
            CheckForMatchStart();
        }
        OnMasterChanged.Raise(master);
    }

    /// The game can't lead: a person must.
    bool PassMasterOn() =>
        !IsSinglePlayer && Room!.Members.Any(member => !member.IsInactive && !IsPlayerBot(member.Number) && Client.SetMaster(member.Number))
        || Client.SetMaster(MyActorNumber);

    /// To newcomers. Who is alone gets somebody to fly against.
    public void CloseTheRoom()
    {
        if (Room is not { } room || !room.IsOpen && !room.IsVisible)
            return;
        // AddBot does nothing unless this client is the master.
        if (!IsUserRoomFull && UsersConnectedInRoom <= 1)
            AddBot();
        Client.CloseRoom();
        RefreshIsSinglePlayer();
    }

    public void ClosePrivateRoom()
    {
        if (IsMaster && Room is { IsVisible: false, IsOpen: true })
            Client.CloseRoom();
    }
}
