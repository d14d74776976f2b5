namespace Kestrova;

/// Plays something anew whenever it is asked to: an amount that beats when it changes.
public sealed class PlayTweenAnimation : Component
{
    public Tween[] m_TweenList = [];

    protected override void OnCreated() => Array.ForEach(m_TweenList, tween => tween.Paused = true);

    public void DoPlay() => Array.ForEach(m_TweenList, tween => tween.Restart());
}
