namespace Kestrova;

/// Somebody or something with a picture that is shown in many places.
public abstract class PicturedRecord
{
    /// Under which PlayerPictures keeps it.
    protected abstract string PictureKey { get; }
    protected abstract string PictureUrl { get; }

    public Picture? pic { get => field.Live(); protected set; }

    public void SetPic(Picture? picture) => pic = picture ?? pic;

    /// Forced: also when there is one.
    public void LoadPicture(bool bForced = false)
    {
        if (bForced)
        {
            PlayerPictures.Delete(PictureKey);
            pic = null;
        }
        if (PlayerPictures.Get(PictureKey) is { } known)
            pic = known;
        else if (PictureUrl != "" && pic is not { Width: > 0, Height: > 0 })
            PlayerPictures.Load(PictureUrl, PictureKey, SetPic);
    }
}
