namespace Kestrova;

/// Nothing in the game uses this. Lets a text be as wide as it needs, up to a limit.
public sealed class SetTextSize : Component
{
    public int MaxWidth;

    protected override void OnStarted()
    {
        var text = Get<Rectangle>()!;
        text.Resized += Limit;
        Limit();

        void Limit()
        {
            if (text.Size.X > MaxWidth)
                text.Width = MaxWidth;
        }
    }
}
