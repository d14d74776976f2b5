namespace Kestrova;

static class EventBanner
{
    /// <summary>Shows the event's banner in place of the shipped picture, once it has come from the network.</summary>
    public static void ShowBanner(this Image picture, EventData liveEvent)
    {
        if (liveEvent.modeData.EventBanerURL is { Length: > 0 } address)
            UGUI.DownloadTexture(address, picture, fades: liveEvent.Status == HV_LeagueStatus.Started && !HVImageUtil.IsImageDownloaded(address));
    }
}
