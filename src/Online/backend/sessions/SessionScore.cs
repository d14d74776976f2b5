namespace Brevix;

/// What a user has reached in a whole session.
public class SessionScore
{
    public BXUser? user;
    public int xp, rp, hp;
    public float score;
}
