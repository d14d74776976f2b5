using Brevix;

namespace Kestrova;

/// <summary>
/// Errors that can happen with any request. A request that never reached the server raises only OnServerError, so a topic that waits
/// for its reply must listen to that, too.
/// </summary>
public sealed partial class HV_AsyncMultiplayer
{
    partial void SubscribeToErrors()
    {
        Subscribe(Events.BXManager.OnNetworkError, (error, tag) =>
        {
            if (tag == SyncTag)
                isSyncingTime = false;

            Fail(OnNetworkFailureEvent, error, tag);
        });
        Subscribe(Events.BXManager.OnServerError, OnServerError);
        Subscribe(Events.BXManager.OnProfileLockedError, (error, tag) =>
        {
            OnFaliure(error, tag);
            OnUserLockedEvent.Raise(error.err_msg ?? "", tag);
        });
        Subscribe(Events.BXManager.OnServerMaintenanceError, (error, tag) =>
        {
            OnFaliure(error, tag);
            OnServerUnderMaintenanceEvent.Raise(error.err_msg ?? "", tag);
        });
    }

    void OnServerError(BXException error, string? tag)
    {
        isSyncingTime = false;
        if (TryFallbackClock(tag))
            return;

        var message = $"UserName: {userName} FiringUrl: {error.request?.GetURL()} Tag: {tag}";
        Game.Current.Log.Note(message);
        OnFaliure(error, tag);
        OnServerErrorEvent.Raise(error.err_code, message, tag);
        HVPluginsManager.SendAnalyticsEvent("ERROR_LOG", message);
    }
}
