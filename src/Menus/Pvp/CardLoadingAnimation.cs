namespace Kestrova;

/// <summary>Fades in the ring of a free seat after a random delay, so that neighbours don't appear together.</summary>
public sealed class CardLoadingAnimation : Component
{
    const float MIN = 0.1f;
    const float MAX = 1;

    protected override void OnStarted()
    {
        Owner.GetOrAdd<CanvasGroup>().Alpha = 0;
        After(float.Lerp(MIN, MAX, Random.Shared.NextSingle()), IsStart);   // begins the fade
    }

    void IsStart() => Motion.FadeIn(Owner);
}
