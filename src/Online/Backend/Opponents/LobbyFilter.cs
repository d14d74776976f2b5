namespace Brevix;

/// <summary>The value by which a search compares players with the user. It prefers those who are close in it.</summary>
public enum LobbyFilter
{
    LEVEL,

    /// <summary>Rating points.</summary>
    RP,

    /// <summary>Experience points.</summary>
    XP,
}
