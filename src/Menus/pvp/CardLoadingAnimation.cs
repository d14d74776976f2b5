namespace Kestrova;

/// On the ring of a free seat: it appears a little later than its neighbours, or earlier.
public sealed class CardLoadingAnimation : Component
{
    const float MIN = 0.1f, MAX = 1;

    protected override void OnStarted()
    {
        Owner.GetOrAdd<CanvasGroup>().Alpha = 0;
        After(float.Lerp(MIN, MAX, Random.Shared.NextSingle()), nameof(IsStart));
    }

    void IsStart() => Motion.Fade(Owner);
}
