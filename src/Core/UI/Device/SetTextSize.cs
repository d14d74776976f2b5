namespace Kestrova;

/// <summary>Nothing in the game uses this. Lets a text be as wide as it needs, up to a limit.</summary>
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
