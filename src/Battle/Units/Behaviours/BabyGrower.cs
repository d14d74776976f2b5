namespace Kestrova;

/// <summary>Lets a young creature grow to its full size.</summary>
public sealed class BabyGrower : Component
{
    public float maxSize = 1;
    public float startSize = 0.25f;

    /// <summary>Seconds.</summary>
    public float growTime = 30;

    float growTimeCount;

    protected override void OnStarted() => Show(startSize);

    public void Reset()
    {
        growTimeCount = 0;
        Show(startSize);
    }

    protected override void OnFrame()
    {
        var progress = Math.Clamp(growTimeCount / growTime, 0, 1);
        Show(float.Lerp(startSize, maxSize, Ease.InOut(progress)));
        growTimeCount += Time.Delta;
    }

    void Show(float size) => Owner.LocalScale = new(size);
}
