namespace Brevix;

/// <summary>A player's score in the whole session.</summary>
public class SessionScore
{
    public BXUser? user;
    public int xp;
    public int rp;
    public int hp;
    public float score;
}
