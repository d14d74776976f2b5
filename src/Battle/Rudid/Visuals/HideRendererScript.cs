namespace Kestrova;

/// <summary>Nothing in the game uses this. Hides things that only the designer sees.</summary>
public sealed class HideRendererScript : Component
{
    protected override void OnStarted()
    {
        if (Get<Model>() is { } model)
            model.On = false;
    }
}
