namespace Kestrova;

/// <summary>Nothing in the game uses this. Another picture while the button can't be used.</summary>
public sealed class ButtonInteraction : UsableWatcher
{
    Picture? usual;

    public Picture? disabledSprite;

    protected override void OnCreated() => usual = Get<Image>()?.Picture;

    protected override void Show(bool usable, bool isFirst)
    {
        if (disabledSprite != null && Get<Image>() is { } image)
            image.Picture = usable ? usual : disabledSprite;
    }
}
