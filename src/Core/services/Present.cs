namespace Kestrova;

/// What one player has sent to another.
public sealed record Present(string Id, string Content, string Sender);
