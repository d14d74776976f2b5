namespace Kestrova;

/// <summary>Base of the popups that appear only while the game starts. When one closes, pictures that nothing else shows are unloaded.</summary>
public abstract class BootStripBase : Component
{
    List<Image> images = [];

    protected override void OnCreated() => images = Owner.GetAllBelow<Image>(inactiveToo: true);

    protected override void OnDestroyed()
    {
        var otherPictures = Scene.GetAll<Image>().Select(image => image.Picture).ToHashSet();
        foreach (var picture in images.Select(image => image.Picture).OfType<Picture>().Except(otherPictures.OfType<Picture>()))
            Resources.Unload(picture);
    }
}
