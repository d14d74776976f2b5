namespace Kestrova;

/// <summary>A popup of the start. Nobody sees it again, so the pictures that no other object shows are unloaded with it.</summary>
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
