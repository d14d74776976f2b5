namespace Kestrova;

static class EventBanner
{
    /// <summary>Shows the event's banner in place of the shipped picture, once it has come from the network.</summary>
    public static void ShowBanner(this Image picture, EventData of)
    {
        if (of.modeData.EventBanerURL is { Length: > 0 } address)
            UGUI.DownloadTexture(address, picture, fades: of.Status == HV_LeagueStatus.Started && !HVImageUtil.IsImageDownloaded(address));
    }
}
