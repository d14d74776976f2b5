using Kestrova.Services;

namespace Kestrova;

/// How well players did in each mission.
public sealed class ScoreboardController
{
    public readonly MissionScoreboards AllTime = new(new ServerScoreProvider(GameService.GetScores));

    /// With the player himself.
    public readonly MissionScoreboards Friends = new(new ServerScoreProvider((login, mission) =>
        GameService.GetScores(login, mission, [.. PersistentDataManager.GetFriends().Select(friend => friend.id), login.UserId])));

    /// Fails for a player who hasn't chosen a name yet: nobody would know him.
    public void SendScore(string mission, int score, Action sent, Action failed)
    {
        var player = new UserMetaInfo { userName = PersistentDataManager.GetDisplayedName(), profilePicture = PersistentDataManager.GetPictureUrl() };
        if (player.userName == PlayerData.NewPlayer)
            failed();
        else
            CloudSave.Ask(login => GameService.SendScore(login, mission, score, JsonSerializer.Serialize(player)), _ => sent(), failed);
    }
}
