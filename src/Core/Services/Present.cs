namespace Kestrova;

/// <summary>What one player has sent to another.</summary>
public sealed record Present(string Id, string Content, string Sender);
