namespace Kestrova;

/// <summary>The members of the room, and its master.</summary>
public sealed partial class PhotonManager
{
    void RefreshAllPlayersData()
    {
        foreach (var member in Room!.Members.ToList())
            RefreshPlayerData(member, member.Values);
    }

    PhotonPlayerData RefreshPlayerData(RoomMember player, RoomValues changedProps)
    {
        if (!PlayersData.TryGetValue(player.Number, out var data))
        {
            data = new(player.Number, null, null, null, null);
            PlayersData[player.Number] = data;
        }

        data.RefreshData(player, changedProps);
        return data;
    }

    /// <summary>Checks whether only one member is human.</summary>
    public void RefreshIsSinglePlayer()
    {
        if (PlayersData.Count > 0)
            IsSinglePlayer = PlayersData.Values.Count(member => !member.IsBot) == 1;
    }

    void IRoomListener.Entered(RoomMember player) => HandleMemberEntered(player);

    /// <summary>Registers a member who has come into the room. Ignores one who comes too late; the services would refuse to remove them.</summary>
    void HandleMemberEntered(RoomMember player)
    {
        var replacesBot = GetPlayerData(player.Number) is { IsBot: true } && !player.IsBot;
        if (replacesBot)
            PlayersData.Remove(player.Number);

        var data = RefreshPlayerData(player, player.Values);
        var hasOlderDetails = data.details is { m: > 0 };   // a new member's details have no version yet
        var isRejoin = hasOlderDetails || (!replacesBot && player.HasRejoined);
        if (!MayStay(data, isRejoin && !data.IsBot, data.LastTimestamp))
            return;

        OnPlayerConnected.Raise(player, data, isRejoin && !data.IsBot);
        RemoveBotIfPlayerPresent(data);
    }

    /// <summary>Before the match, a member who has gone frees their place and number.</summary>
    void IRoomListener.MemberDisconnected(RoomMember player)
    {
        var isGone = IsMissingFromRoom(player.Number);
        OnPlayerDisconnected.Raise(player.Number, player.Nick, isGone);
        if (isGone && Screen < eScreen.Ingame)
            PlayersData.Remove(player.Number);
    }

    public void Kick(int actorNumber)
    {
        if (IsMaster && Room!.Find(actorNumber) != null)
            Client.Kick(actorNumber);
    }

    void IRoomListener.MasterSwitched(RoomMember master)
    {
        if (master.IsLocal || IsMaster)   // the only human player acts as master, too
        {
            UpdateAllBots();
            CheckForMatchStart();
        }

        OnMasterChanged.Raise(master);
    }

    /// <summary>
    /// Refuses new players from now on. A player who is alone gets a computer player as opponent. While other people are in the room, only the services
    /// close it.
    /// </summary>
    public void CloseTheRoom()
    {
        if (Room is not { } room || (!room.IsOpen && !room.IsVisible) || room.Members.Any(member => !member.IsLocal && !member.IsBot))
            return;

        if (!IsUserRoomFull && room.Members.Count <= 1)
            AddBot();

        Client.CloseRoom();
        RefreshIsSinglePlayer();
    }

    /// <summary>Lets nobody else into a room of friends. Does nothing in a public room.</summary>
    public void ClosePrivateRoom()
    {
        if (IsMaster && Room is { IsVisible: false, IsOpen: true })
            Client.CloseRoom();
    }
}
