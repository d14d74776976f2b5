namespace Kestrova;

/// <summary>Nothing in the game uses this. The mark of a page: one picture for the page that is shown, another for the rest.</summary>
public sealed class TgButton : Component
{
    public SceneObject OnSprite = null!;
    public SceneObject OffSprite = null!;

    /// <summary>The carousel that it belongs to.</summary>
    public SceneObject? Parent;
    public int Index;

    protected override void OnStarted()
    {
        OnChanged(false);
        if (Get<Control>() is { } button)
            button.Clicked += () => UIScrollSnapMessageScript.OnScrollItemClick.Raise(Index, Parent);
    }

    public void OnChanged(bool isOn)
    {
        OnSprite.Active = isOn;
        OffSprite.Active = !isOn;
    }
}
