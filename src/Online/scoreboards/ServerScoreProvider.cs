using Brevix;

namespace Kestrova;

/// Boards of the game's service, in its order: the best first.
public sealed class ServerScoreProvider(Func<Login, string, ServiceCall> ask) : IScoreProvider
{
    public void ReadScores(string mission, Action<List<Score>> read, Action failed) =>
        CloudSave.Ask(login => ask(login, mission), reply => read([.. reply["scores"].AsArray.Select(Read)]), failed);

    static Score Read(GenericDTO entry)
    {
        var score = new Score(entry["scoreboard"].AsString ?? "", entry["score"].AsInt, entry["user"].AsString ?? "", default);
        if (WireJson.Read(entry["meta"].AsString) is { } player)   // it may be anything: others wrote it
            score.SetMeta(new()
            {
                userName = player.GetValueOrDefault(nameof(UserMetaInfo.userName)) as string,
                profilePicture = player.GetValueOrDefault(nameof(UserMetaInfo.profilePicture)) as string,
            });
        return score;
    }
}
