namespace Kestrova;

/// <summary>What the players of a match know of each other, kept in step with the room.</summary>
public sealed partial class PVP_MultiplayerData
{
    const float SendInterval = 1;
    const float RetryDelay = 2;

    readonly SortedDictionary<int, PVP_Player> players = [];
    float sentAt;

    /// <summary>In the order of their numbers.</summary>
    public IReadOnlyCollection<PVP_Player> Players => players.Values;

    /// <summary>True: matches write more to the log.</summary>
    public static bool IsDebugEnabled => PluginsManager.GetVariableValue("PUN_ENABLE_LOGS") == "1";

    /// <summary>What the room agrees on.</summary>
    public PVP_MatchData? MatchData { get; private set; }
    bool isMatchDataShared;

    /// <summary>The player's number in the room, which stays the same after leaving it. Alone, the player is number 1.</summary>
    public int MyActorNumber
    {
        get
        {
            if (PhotonManager.IsUserConnectedToRoom)
                myLastNumber = PhotonManager.MyActorNumber;

            return myLastNumber;
        }
    }

    int myLastNumber = 1;

    /// <summary>This game's player, or the first member while nobody has the player's number.</summary>
    public PVP_Player? Me => players.GetValueOrDefault(MyActorNumber) ?? players.Values.FirstOrDefault();
    public PVP_GameStateData? MyPlayerGameState => Me?.ChallengeProgress;
    public PVP_PlayerDetails? MyPlayerDetails => Me?.Details;
    public PVP_PlayerStats? MyPlayerStats => Me?.Stats;
    public PVP_PlayerTriggers? MyPlayerTriggers => Me?.Triggers;
    public PVP_ScoreData? MyPlayerScoreData => Me?.Score;

    public PVP_Player? Find(int actorNumber) => players.GetValueOrDefault(actorNumber);

    public bool IsEmpty => players.Count == 0;

    public void ToggleRoomEvents(bool listens)
    {
        PhotonManager.OnPlayerConnected.AddOrRemove(OnPlayerConnected, listens);
        PhotonManager.OnPlayerDisconnected.AddOrRemove(OnPlayerDisconnected, listens);
        PhotonManager.OnPlayerDataChanged.AddOrRemove(OnPlayerDataChanged, listens);
        PhotonManager.OnRoomDataChanged.AddOrRemove(OnRoomDataChanged, listens);
        PhotonManager.OnBotsDataChanged.AddOrRemove(OnBotsDataChanged, listens);
        PhotonManager.OnBotRemoved.AddOrRemove(OnBotRemoved, listens);
        PhotonManager.OnPlayerFailedToJoinRoom.AddOrRemove(OnPlayerFailedToJoinRoom, listens);
        PhotonManager.OnSwitchToScreen.AddOrRemove(OnSwitchToScreen, listens);
        Q_StateManager.OnScreenChange.AddOrRemove(OnScreenChange, listens);
        MessageManagerScript.OnIngameReached.AddOrRemove(OnIngameReached, listens);
        MessageManagerScript.OnReadyToPlay.AddOrRemove(OnReadyToPlay, listens);
    }

    public void Clear()
    {
        foreach (var record in players.Values.SelectMany(player => player.All))
            record.Clear();

        players.Clear();
        MatchData = null;
        isMatchDataShared = false;
        sentAt = 0;
        myLastNumber = 1;
    }

    public void ResetData(int an)
    {
        foreach (var record in Find(an)?.All ?? [])
            record.Reset();
    }

    public PVP_Player AddPlayer(int actorNumber)
    {
        if (players.TryGetValue(actorNumber, out var player))
            return player;

        player = new(actorNumber);
        players[actorNumber] = player;
        if (actorNumber == MyActorNumber)
            player.Stats.CopyFrom(PersistentDataManager.StatsPVP, (int)PersistentDataManager.TrophiesOwned());

        return player;
    }

    /// <summary>Adds the room's players, or this game's player alone outside a room. Does nothing if there are players already.</summary>
    public void ReloadData()
    {
        if (!IsEmpty)
            return;

        if (PhotonManager.IsUserConnectedToRoom)
        {
            UpdateEverybody();
            return;
        }

        AddPlayer(1).Details.Introduce(PersistentDataManager.GetDisplayedName() ?? "", "", "");   // nobody else will read it
    }

    static void Introduce(PVP_Player me) => me.Details.Introduce(
        PhotonManager.Instance?.NickName ?? "", PersistentDataManager.GetCountry(), $"picUrl_{me.ActorNumber}");

    void UpdateEverybody()
    {
        foreach (var (actorNumber, data) in PhotonManager.Instance!.PlayersData.ToList())
            UpdatePlayerData(actorNumber, data, null, alwaysAddWager: true);
    }

    public void InitializeMatchData()
    {
        if (MatchData != null || PVP_ChallengesManager.Self.m_PVPCurrentFightData is not { } rules)
            return;

        MatchData = new(rules.MissionPK, rules.NoOfChallenges, rules.RandomizeChallenges || rules.UseChallengePool ? SeededRandom.CreateSeed() : 0);
    }

    public void UpdateMatchData(RoomValues? roomProperties)
    {
        InitializeMatchData();
        if (roomProperties == null || PVP_MatchData.Read(roomProperties) is not { } roomMatch)
            return;

        var isForMatches = StaticDataFinder.GetMission(roomMatch.pk)?.missionMode == GameMode.PVPMode;   // a match would replace the goals of a campaign mission
        MatchData = isForMatches ? roomMatch : roomMatch with { pk = MatchData?.pk ?? "" };
        isMatchDataShared = true;
    }

    /// <summary>
    /// True when the challenges drawn here are those of the room's match; says nothing about opponents. The number of challenges isn't compared, since a
    /// small pool yields fewer.
    /// </summary>
    public bool IsMatched => PVP_ChallengesManager.Self is { IsSetupReady: true } rules && MatchData is { } match
        && rules.MissionKey == match.pk && rules.MissionSeed == match.seed;

    /// <summary>Draws the room's match, unless that is done: players who come back find their challenges as they were.</summary>
    public void PrepareMatch()
    {
        if (!IsMatched && MatchData is { } match)
            MessageManagerScript.SetupPVPMissionEvent(match.pk, match.seed);
    }

    /// <summary>Takes what a member has sent. <paramref name="changes"/> has the changes; without it, everything may be new.</summary>
    public void UpdatePlayerData(int actorNumber, PhotonPlayerData? photonData, RoomValues? changes, bool alwaysAddWager)
    {
        if (photonData == null)
            return;

        if (actorNumber == MyActorNumber && !isMatchDataShared)
            UpdateMatchData(PhotonManager.CurrentRoomProperties);

        var player = AddPlayer(actorNumber);
        player.ChallengeProgress.Update(photonData, changes);
        if (player.Details.Update(photonData, changes) || alwaysAddWager)
            AddWager(player);

        player.Stats.Update(photonData, changes);
        player.Triggers.Update(photonData, changes);
        if (actorNumber == MyActorNumber)
            SendMissingRecords(player, photonData);
    }

    void AddWager(PVP_Player player)
    {
        if (player.Details.wager is { Value: > 0 } wager && ShouldWagerCount(player.ActorNumber))
            PVP_ChallengesManager.Self.WageringManager.AddWager(player.ActorNumber, wager.Type, wager.Value);
    }

    /// <summary>Sends the player's own records that the room doesn't have yet.</summary>
    void SendMissingRecords(PVP_Player me, PhotonPlayerData known)
    {
        if (known.state?.ContainsKey(PVP_GameStateData.Key) == false)
            me.ChallengeProgress.SendToServer();

        if (known.details?.ContainsKey(PVP_PlayerDetails.Key) == false)
        {
            Introduce(me);
            me.Details.SendToServer();
        }

        var isFirstVersion = me.Stats.m <= 1;
        if (isFirstVersion && !IsPrizePaid && !me.Stats.Matches(PersistentDataManager.StatsPVP))
        {
            me.Stats.CopyFrom(PersistentDataManager.StatsPVP, (int)PersistentDataManager.TrophiesOwned());
            me.Stats.SendToServer();
        }

        if (me.Triggers.m == 0)
            me.Triggers.SendToServer();
    }

    bool IsTooLate => PhotonManager.Instance is { } manager && GetCurrentScreenType > manager.CloseRoomAfterScreen;

    void OnPlayerConnected(RoomMember player, PhotonPlayerData photonData, bool hasRejoined)
    {
        if (!PhotonManager.IsUserConnectedToRoom)
            return;   // the session has left again at once: the player came too late

        if (!hasRejoined && !photonData.IsBot && IsTooLate)
            return;

        if (!player.IsLocal)
        {
            if (!hasRejoined && !photonData.IsBot)
                ResetData(player.Number);

            UpdatePlayerData(player.Number, photonData, null, alwaysAddWager: true);
            return;
        }

        UpdateMatchData(PhotonManager.CurrentRoomProperties);
        PrepareMatch();
        if (hasRejoined)
        {
            foreach (var bot in players.Values.Where(member => member.Details.IsBot))
                ResetData(bot.ActorNumber);   // another master has led the bots meanwhile, and counts on from there

            UpdateScores(PhotonManager.CurrentRoomProperties!);
        }

        UpdateEverybody();
        if (hasRejoined && IsFlying)
            Resume();
    }

    static bool IsFlying => GetCurrentScreenType is eScreen.Ingame or eScreen.MatchCountDown or eScreen.MatchStart;

    /// <summary>Continues the player's challenge, and sends the status that couldn't be sent while the connection was lost.</summary>
    void Resume()
    {
        if (MyPlayerGameState?.GetChallengeProgression() is { } challenge
            && PVP_ChallengesManager.Self.GetChallenge(index: challenge.pki)?.ChallengeAnalyst is { } analyst)
            MessageManagerScript.ResumeChallengeEvent(analyst);

        PVP_ChallengesManager.Self.SetCachedChallengeStatus();
    }

    void OnPlayerDisconnected(int actorNumber, string nick, bool isGone)
    {
        if (actorNumber == MyActorNumber)
            return;

        if (!ShouldWagerCount(actorNumber))
            PVP_ChallengesManager.Self.WageringManager.RemoveWager(actorNumber);

        var isBeforeMatch = PhotonManager.Screen < eScreen.Ingame;
        if (isGone && isBeforeMatch)
            players.Remove(actorNumber);
    }

    /// <summary>
    /// Whether a member's wager counts: they are in the room, or their match has begun. A player who is lost before that may have been paid back; the
    /// wager counts again once they return.
    /// </summary>
    bool ShouldWagerCount(int actorNumber) =>
        PhotonManager.IsPlayerActive(actorNumber) || Find(actorNumber)?.Triggers.IsTriggerSet(PVP_PlayerTriggers.eTriggers.MatchStarted) == true;

    void OnPlayerDataChanged(RoomMember player, PhotonPlayerData? photonData, RoomValues changes)
    {
        UpdatePlayerData(player.Number, photonData, changes, alwaysAddWager: false);
        if (!player.IsLocal || !IsFlying || !IsMyTargetAchieved)   // achieved: all challenges have ended, failed ones too
            return;

        if (MyPlayerTriggers is not { } triggers || triggers.IsTriggerSet(PVP_PlayerTriggers.eTriggers.IsTargetAchieved))
            return;

        triggers.SetTrigger(PVP_PlayerTriggers.eTriggers.IsTargetAchieved, bUpdateNow: true);
        MessageManagerScript.PVPGamePreviewResult(MissionState.PVP_Preview_Result);   // ends this player's flight
    }

    void OnRoomDataChanged(RoomValues changes, RoomValues complete)
    {
        UpdateScores(changes);
        UpdateMatchData(changes);
    }

    void OnBotsDataChanged()
    {
        foreach (var (actorNumber, data) in PhotonManager.Instance!.PlayersData.Where(member => member.Value.IsBot).ToList())
            UpdatePlayerData(actorNumber, data, null, alwaysAddWager: false);
    }

    void OnBotRemoved(int actorNumber)
    {
        if (PhotonManager.Instance?.GetPlayerData(actorNumber) is not { } newPlayerData || Find(actorNumber) is not { Details.IsBot: true })
            return;

        ResetData(actorNumber);
        UpdatePlayerData(actorNumber, newPlayerData, null, alwaysAddWager: false);
    }

    void OnPlayerFailedToJoinRoom(short returnCode, string message, PhotonManager.eState state)
    {
        if (PhotonConnectionHandler.IsLostRoomGone(returnCode, GetCurrentScreenType, state))
            foreach (var actorNumber in players.Keys)
                ResetData(actorNumber);
    }

    void OnIngameReached()
    {
        if (!PhotonManager.IsUserConnectedToRoom || MyPlayerTriggers is not { } triggers)
            return;

        if (PhotonManager.Instance!.GetPlayerData(MyActorNumber)?.triggers is { } roomTriggers)
            roomTriggers.ReachedIngame = true;   // the room waits for this value, not for the trigger

        triggers.SetTrigger(PVP_PlayerTriggers.eTriggers.ReachedIngame, bUpdateNow: true);
    }

    void OnReadyToPlay()
    {
        if (PhotonManager.IsUserConnectedToRoom)
            MyPlayerTriggers?.SetTrigger(PVP_PlayerTriggers.eTriggers.MatchStarted, bUpdateNow: true);
    }

    /// <summary>Sends changes once a second, several of them together, and repeats what hasn't arrived.</summary>
    public void SendChanges()
    {
        if (Time.RealNow - sentAt < SendInterval || Me is not { } me)
            return;

        sentAt = Time.RealNow;
        SaveOutstandingPrize();   // not with each score that others send, since saving takes long
        var changedRecords = me.OwnRecords.Where(record => record is { IsDirty: true, IsBusySending: false }).ToList();
        if (changedRecords.Count > 1)
        {
            foreach (var record in changedRecords)
            {
                record.SendToServer(bUpdateNow: false);
                record.SetSendingBusy();
            }

            PhotonManager.Instance!.GetPlayerData(me.ActorNumber)?.UpdateData();   // sends all records together
        }
        else
            changedRecords.ForEach(record => record.SendToServer(bUpdateNow: true));

        if (me.Score is { IsDirty: true, IsBusySending: false })
            me.Score.SendToServer();

        foreach (var late in me.OwnRecords.Where(record => record.BusySendingTimeElapsed > RetryDelay))
            late.SendToServer(bUpdateNow: true, bRetry: true);

        if (me.Score.BusySendingTimeElapsed > RetryDelay)
            me.Score.SendToServer(bRetry: true);
    }
}
