namespace Kestrova;

/// <summary>A player or a clan whose picture is shown in many places.</summary>
public abstract class PicturedRecord
{
    /// <summary>The key of the picture in PlayerPictures.</summary>
    protected abstract string PictureKey { get; }
    protected abstract string PictureUrl { get; }

    public Picture? pic { get => field.NullIfDestroyed(); protected set; }

    public void SetPic(Picture? picture) => pic = picture ?? pic;

    /// <summary>Loads the picture; <paramref name="bForced"/> loads it again even if there is one.</summary>
    public void LoadPicture(bool bForced = false)
    {
        if (bForced)
        {
            PlayerPictures.Delete(PictureKey);
            pic = null;
        }

        if (PlayerPictures.Get(PictureKey) is { } cachedPicture)
            pic = cachedPicture;
        else if (PictureUrl != "" && pic is not { Width: > 0, Height: > 0 })
            PlayerPictures.Load(PictureUrl, PictureKey, SetPic);
    }
}
