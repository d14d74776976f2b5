/*
 * Plays one member of a match on a small catalogue of its own instead of the shipped data. The
 * constructor prepares the player's data and the network layer, Search enters a room, and the test
 * then calls Step on each racer in turn and ends challenges with End. Match, Players and Cash go
 * through static members, so step a racer before reading its values.
 */
namespace Kestrova.Tests;

/// <summary>One player's game in a match. Several take turns in one test.</summary>
sealed class Racer : IDisposable
{
    static readonly string[] pool = ["E1", "E2", "E3", "E4", "M1", "M2", "M3", "H1", "H2"];

    /// <summary>Data files for a match with one challenge of each of these difficulties.</summary>
    public static Dictionary<string, string> Files(params string[] difficulties) => new()
    {
        ["PvpEventData_BRONZE"] = $$"""
            [{"MissionPK":"PVP_Templet1","MissionDuration":100,"RudidPK":"DZ2","NoofChallenges":{{difficulties.Length}},"UseChallengePool":true,
            "ChallengeDifficultyScope":"PER_CHALLENGE","ChallengeDifficulty":["{{string.Join("\",\"", difficulties)}}"],
            "IsWagerAllowed":true,"WagerCurrencyType":"Standard","WagerValue":500,"WagerPercentage":[60,40],
            "Trophies_Win_Lose":[30,-15],"ProgRewards":["6|0|10"],"Rewards_Rank1":["6|0|120"]}]
            """,
        ["mission"] = """[{"pk":"PVP_Templet1","GameMode":"PVPMode","type":"tutorial"}]""",
        ["PvpChallenges"] = Rows(key => $$"""{"pk":"{{key}}","Difficulty":"{{(key[0] == 'E' ? "EASY" : key[0] == 'M' ? "MID" : "HARD")}}"}"""),
        ["achievement"] = Rows(key => $$"""{"pk":"{{key}}","type":"Challenge","event_conditions":["{{key}}"]}"""),
        ["eventcondition"] = Rows(key => $$"""{"pk":"{{key}}","stat_key":"EnemiesKilled","operators":">=","target":1}"""),
    };

    /// <summary>
    /// Makes a JSON array with one row for each key of the pool, so the files that use it all speak
    /// of the same nine challenges.
    /// </summary>
    public static string Rows(Func<string, string> row) => $"[{string.Join(',', pool.Select(row))}]";

    /// <summary>
    /// Three challenges, two of them easy, so both EASY places must be filled from E1 to E4. As a
    /// field initializer this runs before the constructor's body, which needs the game.
    /// </summary>
    readonly Catalogue catalogue = new(Files("EASY", "EASY", "HARD"));
    readonly PhotonManager layer;

    public Racer(LocalServices services, string name)
    {
        catalogue.Game.Web.HasNetwork = () => true;
        OnlineServices.Use(services.Url);
        // Loading comes first, because playerData is written to on the next line.
        PersistentDataManager.LoadPlayerData("", "");
        PersistentDataManager.playerData!.userCountry = "PL";
        StatManagerScript.Init();
        StaticAchievementManager.Initialize();
        // All racers take the services' clock, so that they agree on the time.
        layer = new SceneObject("Layer").Add<PhotonManager>(manager => manager.Time = services.Clock);
        catalogue.Game.Step();
        layer.SetNickName(name, name);
    }

    public PVP_ChallengesManager Match => PVP_ChallengesManager.Self;
    public PVP_MultiplayerData Players => Match.MultiplayerData;

    public void Search()
    {
        Step();
        // Must precede the join, which sends the serialized MatchData along.
        Players.InitializeMatchData();
        layer.JoinOrCreateRoom(new(1, 0, 2, "", layer.NickName, 1000, Players.MatchData!.Serialize(), new(), []),
            new(0, new(0, layer.NickName, false), new(0, false), new(0, false), new(0, false)));
    }

    public string[] Challenges => [.. Match.missionChallengeList.Select(challenge => challenge.pk)];

    /// <summary>Ends the challenge that is running.</summary>
    public void End(bool isWon)
    {
        // Needs a running challenge: without one Find returns null and this throws.
        var running = Match.missionChallengeList.Find(challenge => challenge.ChallengeAnalyst!.m_Active)!.ChallengeAnalyst!;
        // A win goes through the manager, a loss through the event.
        if (isWon)
            MissionChallengeManager.Self.SetChallengeCompleted(running);
        else
            MessageManagerScript.ChallengeFailedEvent(running);
    }

    /// <summary>Describes this game's state, for messages of failed tests.</summary>
    public string State => $"{layer.NickName}: {layer.State} {layer.DisconnectCauseStr} {string.Join('\n', catalogue.Faults)}";

    /// <summary>
    /// The same currency in which Files sets the wager of 500.
    /// </summary>
    public int Cash => PersistentDataManager.GetCurrencyOwned("Standard");

    /// <summary>Runs a frame, and connects again if that took too long on a busy machine, as the game's session does.</summary>
    public void Step()
    {
        catalogue.Game.Step();
        // Only a failed attempt to connect is repeated. Any other cause of disconnection stays as
        // it is, and shows in State.
        if (layer is { State: PhotonManager.eState.INITIALIZED, DisconnectCauseStr: nameof(DisconnectCause.ExceptionOnConnect) })
            layer.ConnectToMaster();
    }

    public void Dispose() => catalogue.Dispose();
}
