namespace Kestrova;

/// <summary>Nothing in the game uses this. Plays several animators together.</summary>
public sealed class Q_AnimatorHub : Component
{
    public List<Q_Animator> delegatedAnimators = [];

    public void Play(bool forcePlay = false) => delegatedAnimators.ForEach(a => a.Play(forcePlay));
    public void Play(string animName, bool forcePlay = false) => delegatedAnimators.ForEach(a => a.Play(animName, forcePlay));
    public void Play(int index, bool forcePlay = false) => delegatedAnimators.ForEach(a => a.Play(index, forcePlay));
}
