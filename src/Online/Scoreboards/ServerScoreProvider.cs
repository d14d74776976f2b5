using Brevix;

namespace Kestrova;

/// <summary>Scoreboards of the game's service, the best score first.</summary>
public sealed class ServerScoreProvider(Func<Login, string, ServiceCall> call) : IScoreProvider
{
    public void ReadScores(string mission, Action<List<Score>> callback, Action failed) =>
        CloudSave.SendWithLogin(login => call(login, mission), reply => callback([.. reply["scores"].AsArray.Select(Read)]), failed);

    static Score Read(GenericDTO entry)
    {
        var score = new Score(entry["scoreboard"].AsString ?? "", entry["score"].AsInt, entry["user"].AsString ?? "", default);
        if (WireJson.Read(entry["meta"].AsString) is { } player)   // other players' games write this, so it may be anything
            score.SetMeta(new()
            {
                userName = player.GetValueOrDefault(nameof(UserMetaInfo.userName)) as string,
                profilePicture = player.GetValueOrDefault(nameof(UserMetaInfo.profilePicture)) as string,
            });

        return score;
    }
}
