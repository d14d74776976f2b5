namespace Brevix;

/// <summary>A player's score in the whole session.</summary>
public class SessionScore
{
    public BXUser? user;

    /// <summary>Experience points.</summary>
    public int xp;

    /// <summary>Rating points.</summary>
    public int rp;

    /// <summary>Health points.</summary>
    public int hp;
    public float score;
}
