namespace Kestrova;

/// <summary>Sends and fetches what players send each other, of one kind: gifts, taunts or sabotage. They stay on the game's service until the receiver takes them.</summary>
public sealed class PlayerMessagePost(Envelope envelope)
{
    public void Send(string to, string content, Action sent, Action failed) =>
        CloudSave.SendWithLogin(login => GameService.SendPlayerMessage(login, to, envelope.Wrap(content)), _ => sent(), failed);

    public void List(Action<List<PlayerMessage>> listed, Action failed) =>
        CloudSave.SendWithLogin(GameService.ListPlayerMessages, reply => listed([.. Read(reply)]), failed);

    public void Claim(string id, Action taken, Action failed) =>
        CloudSave.SendWithLogin(login => GameService.TakePlayerMessage(login, id), _ => taken(), failed);

    /// <summary>Takes all of these messages. Calls back in any case, also after a failure.</summary>
    public void TakeAll(List<PlayerMessage> messages, Action done) =>
        CloudSave.SendWithLogin(login => GameService.TakePlayerMessages(login, messages.Select(message => message.Id)), _ => done(), done);

    IEnumerable<PlayerMessage> Read(GenericDTO reply)
    {
        foreach (var entry in reply["gifts"].AsArray)
            if (envelope.Unwrap(entry["data"].AsString) is { } content)
                yield return new(entry["id"].AsString ?? "", content, entry["sender"].AsString ?? "");
    }
}
