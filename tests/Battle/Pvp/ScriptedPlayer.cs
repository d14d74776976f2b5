/*
 * Plays a match on data files made by the test, so that the difficulties are known and the test
 * decides how each challenge ends. The constructor prepares the player's data, statistics and
 * achievements, then adds the network layer. Search creates or joins a room for two without bots,
 * and End wins or loses the challenge that is active.
 */
namespace Kestrova.Tests;

/// <summary>A player in a match whose challenges the test has made.</summary>
sealed class ScriptedPlayer : MatchPlayer
{
    /// <summary>Tries again if connecting took too long on a busy machine, as the game's session does.</summary>
    sealed class Reconnection : Component
    {
        /// <summary>
        /// Acts on this one cause only, and only while the layer is back in its initial state; a
        /// connection lost for another reason is left alone.
        /// </summary>
        protected override void OnFrame()
        {
            if (PhotonManager.Instance is { State: PhotonManager.eState.INITIALIZED, DisconnectCauseStr: nameof(DisconnectCause.ExceptionOnConnect) } layer)
                layer.ConnectToMaster();
        }
    }

    static readonly string[] pool = ["E1", "E2", "E3", "E4", "M1", "M2", "M3", "H1", "H2"];

    /// <summary>Data files for a match with one challenge of each of these difficulties.</summary>
    public static Dictionary<string, string> CreateMatchFiles(params string[] difficulties) => new()
    {
        ["PvpEventData_BRONZE"] = $$"""
            [{"MissionPK":"PVP_Templet1","MissionDuration":100,"RudidPK":"DZ2","NoofChallenges":{{difficulties.Length}},"UseChallengePool":true,
            "ChallengeDifficultyScope":"PER_CHALLENGE","ChallengeDifficulty":["{{string.Join("\",\"", difficulties)}}"],
            "IsWagerAllowed":true,"WagerCurrencyType":"Standard","WagerValue":500,"WagerPercentage":[60,40],
            "Trophies_Win_Lose":[30,-15],"ProgRewards":["6|0|10"],"Rewards_Rank1":["6|0|120"]}]
            """,
        ["mission"] = """[{"pk":"PVP_Templet1","GameMode":"PVPMode","type":"tutorial"}]""",
        ["PvpChallenges"] = Rows(key => $$"""{"pk":"{{key}}","Difficulty":"{{DifficultyOf(key)}}"}"""),
        ["achievement"] = Rows(key => $$"""{"pk":"{{key}}","type":"Challenge","event_conditions":["{{key}}"]}"""),
        ["eventcondition"] = Rows(key => $$"""{"pk":"{{key}}","stat_key":"EnemiesKilled","operators":">=","target":1}"""),
    };

    /// <summary>
    /// The first letter of a key decides. Whatever is neither E nor M counts as HARD, so a new
    /// letter in the pool needs its own case here.
    /// </summary>
    static string DifficultyOf(string challenge) => challenge[0] switch
    {
        'E' => "EASY",
        'M' => "MID",
        _ => "HARD",
    };

    /// <summary>
    /// Makes a JSON array with one object for each key of the pool. The files for challenges,
    /// achievements and event conditions use the same keys, which is what links their rows.
    /// </summary>
    public static string Rows(Func<string, string> row) => $"[{string.Join(',', pool.Select(row))}]";

    /// <summary>
    /// C# runs field initializers before the base constructor, so the overridden Game already has a
    /// value when MatchPlayer's constructor runs.
    /// </summary>
    readonly CustomDataGame customGame = new(CreateMatchFiles("EASY", "EASY", "HARD"));
    readonly PhotonManager photon;

    public ScriptedPlayer(LocalServices services, string name) : base(services)
    {
        Game.Web.HasNetwork = () => true;
        OnlineServices.Use(services.Url);
        PersistentDataManager.LoadPlayerData("", "");
        PersistentDataManager.playerData!.userCountry = "PL";
        StatManagerScript.Init();
        StaticAchievementManager.Initialize();
        // The layer takes its time from the services' clock, so that the player and the room count
        // the same seconds.
        photon = new SceneObject("Layer").Add<PhotonManager>(manager => manager.Time = services.Clock);
        photon.Owner.Add<Reconnection>();
        Game.Step();
        photon.SetNickName(name, name);
    }

    public override Game Game => customGame.Game;

    public PVP_ChallengesManager Match => PVP_ChallengesManager.Self;
    public PVP_MultiplayerData MultiplayerData => Match.MultiplayerData;

    public void Search()
    {
        Step();
        // MatchData is serialized into the room's details below, so it has to be filled first.
        MultiplayerData.InitializeMatchData();
        // The wager of 1000 is the stake of 500 from the data file for each of the two players.
        var room = new RoomDetails(gameType: 1, subType: 0, maxPlayers: 2, name: "", photon.NickName, wager: 1000, MultiplayerData.MatchData!.Serialize(),
            screen: new(), bots: []);
        const int Me = 0;   // the room gives the number
        photon.JoinOrCreateRoom(room, new(Me, new(Me, photon.NickName, isBot: false), new(Me, isBot: false), new(Me, isBot: false), new(Me, isBot: false)));
    }

    public string[] Challenges => [.. Match.missionChallengeList.Select(challenge => challenge.pk)];

    /// <summary>Ends the challenge that is running.</summary>
    public void End(bool isWon)
    {
        // Needs an active challenge. Between two challenges Find returns null and the call throws.
        var running = Match.missionChallengeList.Find(challenge => challenge.ChallengeAnalyst!.m_Active)!.ChallengeAnalyst!;
        if (isWon)
            MissionChallengeManager.Self.SetChallengeCompleted(running);
        else
            MessageManagerScript.ChallengeFailedEvent(running);
    }

    public int Cash => PersistentDataManager.GetCurrencyOwned("Standard");

    public override void Dispose() => customGame.Dispose();
}
