namespace Kestrova;

/// <summary>Anything that one player has sent to another: a gift, a taunt or sabotage.</summary>
public sealed record PlayerMessage(string Id, string Content, string Sender);
