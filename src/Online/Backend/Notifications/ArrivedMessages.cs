namespace Brevix;

/// <summary>Recognises repeated messages: the service sends each one for a minute, since it doesn't know which have arrived.</summary>
sealed class ArrivedMessages
{
    /// <summary>In seconds; a little longer than the service repeats a message.</summary>
    const double RepeatDuration = 65;

    readonly Dictionary<string, double> arrivalTimes = [];

    /// <summary>False for a message that has arrived before.</summary>
    public bool TryAdd(BXNotificationMessage message)
    {
        var now = Time.RealMillis / 1000.0;
        foreach (var (old, arrivalTime) in arrivalTimes.ToArray())
            if (now - arrivalTime > RepeatDuration)
                arrivalTimes.Remove(old);

        return arrivalTimes.TryAdd(WireJson.Write(message.raw_msg), now);
    }
}
