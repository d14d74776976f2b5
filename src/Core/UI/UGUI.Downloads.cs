namespace Kestrova;

/// <summary>Pictures from the network.</summary>
public static partial class UGUI
{
    const float FaintAlpha = 0.3f;
    const float FadeOutDuration = 0.3f;
    const float FadeInDuration = 0.5f;

    /// <summary>Waits until a picture has been downloaded, then shows it and fades <paramref name="loading"/> out. It doesn't start the download.</summary>
    public static void DownloadTexture(string url, Image img, LoadingFade? loading = null, Action? callBack = null,
        bool fades = true) => img.StartTask(Download(url, img, loading, callBack, fades));

    static Steps Download(string url, Image img, LoadingFade? loading, Action? callBack, bool fades)
    {
        while (!HVImageUtil.IsImageDownloaded(url))
            yield return Wait.NextFrame;

        var picture = HVImageUtil.GetImageFromUrl(url, highQuality: false, shouldCompress: true);
        loading.NullIfDestroyed()?.FadeOut(FadeOutDuration);
        if (fades)
            yield return Wait.Until(Fade(1, FaintAlpha, FadeOutDuration));

        img.Picture = picture;
        if (fades)
            Fade(FaintAlpha, 1, FadeInDuration);

        callBack?.Invoke();

        Tween Fade(float from, float to, float seconds) => new(img, seconds,
            t => img.Colour = img.Colour.Alpha(from + (to - from) * t)) { Curve = Ease.Linear };
    }
}
