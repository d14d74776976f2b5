namespace Brevix;

/// A player's score in the whole session.
public class SessionScore
{
    public BXUser? user;
    public int xp, rp, hp;
    public float score;
}
