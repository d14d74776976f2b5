namespace Brevix;

public sealed partial class BXUser
{
    string? pictureUrl;

    /// <summary>Set by LoadPicture; empty until the download is complete.</summary>
    public Picture? picture;

    /// <summary>The address of the picture. Setting an empty one changes nothing.</summary>
    public string? picture_url
    {
        get => pictureUrl ??= GetNonEmpty("picture_url") ?? GetNonEmpty("image_url");
        set
        {
            if (string.IsNullOrEmpty(value))
                return;

            pictureUrl = value;
            allAttributes["picture_url"] = value;
        }
    }

    public void LoadPicture() => picture ??= BXPictures.Load(picture_url);

    string? GetNonEmpty(string attribute) => allAttributes.GetValueOrDefault(attribute) is { Length: > 0 } text ? text : null;
}
