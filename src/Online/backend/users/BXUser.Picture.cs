namespace Brevix;

public sealed partial class BXUser
{
    string? pictureUrl;

    /// Made by LoadPicture, filled when the download is there.
    public Picture? picture;

    /// An empty address changes nothing.
    public string? picture_url
    {
        get => pictureUrl ??= NotEmpty("picture_url") ?? NotEmpty("image_url");
        set
        {
            if (!string.IsNullOrEmpty(value))
                all["picture_url"] = pictureUrl = value;
        }
    }

    public void LoadPicture() => picture ??= BXPictures.Load(picture_url);

    string? NotEmpty(string attribute) => all.GetValueOrDefault(attribute) is { Length: > 0 } text ? text : null;
}
