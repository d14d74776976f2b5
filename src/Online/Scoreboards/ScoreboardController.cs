using Kestrova.Services;

namespace Kestrova;

/// <summary>The best scores of each mission, of all players or of friends.</summary>
public sealed class ScoreboardController
{
    public readonly MissionScoreboards AllTime = new(new ServerScoreProvider(GameService.GetScores));

    /// <summary>The scores of the player and their friends.</summary>
    public readonly MissionScoreboards Friends = new(new ServerScoreProvider((login, mission) =>
        GameService.GetScores(login, mission, [.. PersistentDataManager.GetFriends().Select(friend => friend.id), login.UserId])));

    /// <summary>Fails for players who haven't chosen a name yet, since the board shows names.</summary>
    public void SendScore(string mission, int score, Action sent, Action failed)
    {
        var player = new UserMetaInfo { userName = PersistentDataManager.GetDisplayedName(), profilePicture = PersistentDataManager.GetPictureUrl() };
        if (player.userName == PlayerData.DefaultPlayerName)
            failed();
        else
            CloudSave.SendWithLogin(login => GameService.SendScore(login, mission, score, JsonSerializer.Serialize(player)), _ => sent(), failed);
    }
}
