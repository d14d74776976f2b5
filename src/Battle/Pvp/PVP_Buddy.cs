namespace Kestrova;

/// <summary>Nothing in the game uses this. A friend of the player; the id is the friend's user name.</summary>
public sealed record PVP_Buddy(string name, string firstName, string lastName, string id, Picture? picture);
