namespace Kestrova;

/// <summary>The standings: who leads, and how far each is. Every second the rows take their places, and the player hears when their own has changed.</summary>
public sealed partial class Pvp_PlayerStats : Component
{
    const float MAX_TIME = 1;
    const float MessageDuration = 3;

    readonly Dictionary<int, Pvp_PlayerInfo> playerInfoList = [];

    /// <summary>From 1; 0 before the first look.</summary>
    int MyRank;
    bool isReady;

    static PVP_MultiplayerData Players => PVP_ChallengesManager.Self.MultiplayerData;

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
        foreach (var (index, score) in Players.Standings.Index())
        {
            if (!playerInfoList.TryGetValue(score.an, out var row))
            {
                row = AddRow(score.an);
                playerInfoList[score.an] = row;
            }

            row.OnReferesh();
            row.OnUpadte(index + 1);
        }
    }

    void OnUpdate()
    {
        if (!isReady)
            return;

        var standings = Players.Standings;
        foreach (var (index, score) in standings.Index())
            playerInfoList.GetValueOrDefault(score.an)?.OnUpadte(index + 1);

        var newRank = Players.GetPlayerRank(Players.MyActorNumber);
        if (newRank != MyRank && MyRank > 0 && newRank > 0)
            play(newRank, standings[newRank < MyRank ? newRank : newRank - 2].an);

        MyRank = newRank;
    }

    /// <summary><paramref name="other"/> has changed places with the player.</summary>
    void play(int rank, int other)
    {
        var isBetter = rank < MyRank;
        var name = Utility.ShownName(Players.Find(other)?.Details.name);
        var text = LocalizationPlatform.GetTranslatedText(isBetter ? "Match_Past" : "Match_Behind")
            .Fill(LocalizationPlatform.GetTranslatedText($"Match_Place{rank}"), name);
        Announce(text, isBetter);
        AudioManagerScript.PlayAudioClipByName(rank == 1
            ? AudioManagerScript.CLIP_PVP_1st_position : AudioManagerScript.CLIP_PVP_Toast_ChangeInLeaderboard);
    }
}
