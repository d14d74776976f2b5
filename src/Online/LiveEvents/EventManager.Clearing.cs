/*
 * Listens for replies from the backend, picks out those whose tag is EventData.ClearScoreTag
 * followed by a league's id, and tells that league's event whether the clearing succeeded.
 */
namespace Kestrova;

/// <summary>Tells events whether their boards have been cleared.</summary>
public sealed partial class EventManager
{
    void SubscribeToClearing()
    {
        Listen(HV_AsyncMultiplayer.OnSendSessionSuccessEvent, (_, _, tag) => EndClearing(tag, isDone: true));
        Listen(HV_AsyncMultiplayer.OnUpdateProfileScoresSuccessEvent, (_, tag) => EndClearing(tag, isDone: true));
        Listen(HV_AsyncMultiplayer.OnServerUnderMaintenanceEvent, (_, tag) => EndClearing(tag, isDone: false));
        foreach (var failure in new[]
        {
            HV_AsyncMultiplayer.OnSendSessionFailureEvent, HV_AsyncMultiplayer.OnUpdateProfileScoresFailureEvent,
            HV_AsyncMultiplayer.OnServerErrorEvent, HV_AsyncMultiplayer.OnNetworkFailureEvent,
        })
            Listen(failure, (_, _, tag) => EndClearing(tag, isDone: false));
    }

    void EndClearing(string? tag, bool isDone)
    {
        // Replies to other requests come here too; a null tag, another prefix or an unknown league
        // is ignored. The rest of the tag must be exactly the id.
        if (tag?.StartsWith(EventData.ClearScoreTag) == true)
            GetEventWRTLeagueID(tag[EventData.ClearScoreTag.Length..])?.EndClearing(isDone);
    }
}
