namespace Kestrova;

/// <summary>The standings: who leads, and how far each is. Every second the rows take their places, and the player hears when their own has changed.</summary>
public sealed partial class Pvp_PlayerStats : Component
{
    /// <summary>Seconds between two updates of the standings.</summary>
    const float MAX_TIME = 1;
    const float MessageDuration = 3;

    readonly Dictionary<int, Pvp_PlayerInfo> playerInfoList = [];

    /// <summary>The players' numbers in the order of the last look, the best first.</summary>
    List<int> order = [];

    /// <summary>From 1; 0 before the first look.</summary>
    int MyRank;
    bool isReady;

    static PVP_MultiplayerData MultiplayerData => PVP_ChallengesManager.Self.MultiplayerData;

    protected override void OnStarted()
    {
        Listen(MessageManagerScript.OnReadyToPlay, ReadyToPlay);
        Listen(PhotonManager.OnPlayerConnected, (_, _, _) => Init());
        Listen(PhotonManager.OnPlayerDisconnected, (_, _, _) => Init());
        Listen(PhotonConnectionHandler.OnPictureDownloaded, OnProfilePic);
        Init();
        Every(MAX_TIME, OnUpdate);
    }

    void ReadyToPlay() => isReady = true;

    void OnProfilePic(PVP_PlayerDetails details) => playerInfoList.GetValueOrDefault(details.an)?.OnReferesh();

    /// <summary>Adds rows for players who have none yet.</summary>
    void Init()
    {
        foreach (var (index, score) in MultiplayerData.Standings.Index())
        {
            if (!playerInfoList.TryGetValue(score.an, out var row))
            {
                row = AddRow(score.an);
                playerInfoList[score.an] = row;
            }

            row.OnReferesh();   // name and picture
            row.OnUpadte(newRank: index + 1);
        }
    }

    void OnUpdate()
    {
        if (!isReady)
            return;

        var newOrder = MultiplayerData.Standings.Select(score => score.an).ToList();
        foreach (var (index, actorNumber) in newOrder.Index())
            playerInfoList.GetValueOrDefault(actorNumber)?.OnUpadte(index + 1);

        var newRank = newOrder.IndexOf(MultiplayerData.MyActorNumber) + 1;
        if (newRank != MyRank && MyRank > 0 && newRank > 0)
            play(newRank, FindRival(newOrder, newRank));   // announces the new place

        order = newOrder;
        MyRank = newRank;
    }

    /// <summary>The nearest player who was ahead and is now behind, or the other way round. A player who has left falls behind all others at once.</summary>
    int FindRival(List<int> newOrder, int newRank) => newRank < MyRank
        ? newOrder.Skip(newRank).FirstOrDefault(actorNumber => order.IndexOf(actorNumber) < MyRank - 1)
        : newOrder.Take(newRank - 1).LastOrDefault(actorNumber => order.IndexOf(actorNumber) >= MyRank);

    /// <summary>Announces the player's new place. The player has passed <paramref name="other"/>, or has been passed by them.</summary>
    void play(int rank, int other)
    {
        var isBetter = rank < MyRank;
        var name = Utility.EscapeName(MultiplayerData.Find(other)?.Details.name);
        var place = LocalizationPlatform.GetTranslatedText($"Match_Place{rank}");
        Announce(LocalizationPlatform.FormatText(isBetter ? "Match_Past" : "Match_Behind", place, name), isBetter);
        AudioManagerScript.PlayAudioClipByName(rank == 1
            ? AudioManagerScript.CLIP_PVP_1st_position : AudioManagerScript.CLIP_PVP_Toast_ChangeInLeaderboard);
    }
}
