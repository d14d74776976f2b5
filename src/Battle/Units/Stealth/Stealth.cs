namespace Kestrova;

/// <summary>Hides a unit from the player's markers. A unit that is watched for long enough is found for good.</summary>
public class Stealth : Component, IStealth
{
    const float DetectionTime = 2;

    public event Action? OnActivateEvent;
    public event Action? OnDeActivateEvent;

    /// <summary>The unit can hide. False once the player has found it for good.</summary>
    protected bool isEnabled;

    /// <summary>The unit is hidden now.</summary>
    protected bool isActive;

    /// <summary>Seconds of the countdown that begins when the unit stops hiding, not of hiding itself.</summary>
    protected float duration;

    /// <summary>Seconds left of that countdown (<see cref="duration"/>); 0 while the unit hides.</summary>
    protected float timeLeft;

    public bool Enabled => isEnabled;
    public bool IsActive => isActive;
    public float TimeLeft => timeLeft;

    public void Enable() => isEnabled = true;
    public void Disable() => isEnabled = false;
    public void SetDuration(float duration) => this.duration = duration;
    public void ResetTimeLeft() => timeLeft = duration;

    public void Activate()
    {
        timeLeft = 0;
        isActive = true;
        StopTask(nameof(StealthUpdate));   // the countdown after hiding
        OnActivateEvent?.Invoke();
    }

    public void Deactivate()
    {
        if (isActive)
        {
            isActive = false;
            StopTask(nameof(StealthUpdate));
            StartTask(StealthUpdate());
        }

        OnDeActivateEvent?.Invoke();
    }

    /// <summary>Counts down <see cref="timeLeft"/> after the unit has stopped hiding. Hides nothing, despite the name.</summary>
    Steps StealthUpdate()
    {
        ResetTimeLeft();
        while (timeLeft > 0)
        {
            yield return NextFrame;
            timeLeft -= Time.Delta;
        }
    }

    public void Reset()
    {
        StopTask(nameof(StealthUpdate));
        StopTask(nameof(DelayedStartDetection));
    }

    public void StartDetection()
    {
        StopTask(nameof(DelayedStartDetection));
        StartTask(DelayedStartDetection());
    }

    Steps DelayedStartDetection()
    {
        yield return Seconds(DetectionTime);
        Deactivate();
        isEnabled = false;
    }

    public void StopDetection()
    {
        StopTask(nameof(DelayedStartDetection));
        isEnabled = true;
        OnActivateEvent?.Invoke();
    }
}
