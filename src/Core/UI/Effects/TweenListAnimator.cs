namespace Kestrova;

/// <summary>Nothing in the game uses this. Fades a group away and back.</summary>
public sealed class TweenListAnimator : Component
{
    public Tween[] TweenList = [];

    protected override void OnCreated() => Array.ForEach(TweenList, tween => tween.IsPaused = true);

    public void FadeToZero() => Array.ForEach(TweenList, tween => tween.PlayForwards());
    public void FadeToOne() => After(0.5f, Return);

    void Return() => Array.ForEach(TweenList, tween => tween.PlayBackwards());
}
