namespace Kestrova;

/// <summary>Sends and fetches presents of one kind. They stay on the game's service until the receiver takes them.</summary>
public sealed class PresentPost(Envelope envelope)
{
    public void Send(string to, string content, Action sent, Action failed) =>
        CloudSave.SendWithLogin(login => GameService.SendPresent(login, to, envelope.Wrap(content)), _ => sent(), failed);

    public void List(Action<List<Present>> listed, Action failed) =>
        CloudSave.SendWithLogin(GameService.ListPresents, reply => listed([.. Read(reply)]), failed);

    public void Claim(string id, Action taken, Action failed) =>
        CloudSave.SendWithLogin(login => GameService.TakePresent(login, id), _ => taken(), failed);

    /// <summary>Takes all of these presents. Calls back in any case, also after a failure.</summary>
    public void TakeAll(List<Present> presents, Action done) =>
        CloudSave.SendWithLogin(login => GameService.TakePresents(login, presents.Select(present => present.Id)), _ => done(), done);

    IEnumerable<Present> Read(GenericDTO reply)
    {
        foreach (var entry in reply["gifts"].AsArray)
            if (envelope.Unwrap(entry["data"].AsString) is { } content)
                yield return new(entry["id"].AsString ?? "", content, entry["sender"].AsString ?? "");
    }
}
