using System.Globalization;

namespace Kestrova;

/// <summary>Tells the ITimer components beside it the real seconds since it last told them.</summary>
public sealed class Timer : Component
{
    /// <summary>Seconds of game time between two calls; 0 switches the timer off.</summary>
    public float updateRate;

    /// <summary>The preference with the time of the last call. Two timers must not share it.</summary>
    public string timePrefsKey = "DefaultTimeKey";

    protected override void OnEnabled()
    {
        if (updateRate <= 0)
            return;

        UpdateListeners();
        Every(updateRate, UpdateListeners);
    }

    protected override void OnDisabled() => CancelCalls();

    void UpdateListeners()
    {
        var elapsed = GetDeltaSeconds();
        foreach (var listener in Owner.GetAll<ITimer>())
            listener.TimelyUpdate(elapsed);
    }

    /// <summary>Negative after the device's clock was set back: that takes back what setting it forward gave.</summary>
    long GetDeltaSeconds()
    {
        var last = Prefs.GetText(timePrefsKey);
        Prefs.Set(timePrefsKey, DateTime.UtcNow.ToString(CultureInfo.InvariantCulture));
        return last.SecondsPased();
    }
}
