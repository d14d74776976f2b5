namespace Kestrova;

/// <summary>Restarts its motions at each call, for instance to let an amount pulse when it changes.</summary>
public sealed class PlayTweenAnimation : Component
{
    public Tween[] m_TweenList = [];

    protected override void OnCreated() => Array.ForEach(m_TweenList, tween => tween.IsPaused = true);

    public void DoPlay() => Array.ForEach(m_TweenList, tween => tween.Restart());
}
