namespace Kestrova;

/// <summary>A unit that can hide from the player.</summary>
public interface IStealth
{
    event Action OnActivateEvent;
    event Action OnDeActivateEvent;

    /// <summary>The unit can hide at all. False once the player has found it for good.</summary>
    bool Enabled { get; }

    /// <summary>The unit is hidden now.</summary>
    bool IsActive { get; }

    /// <summary>Seconds left of a countdown that begins when the unit stops hiding. Nothing in the game uses it.</summary>
    float TimeLeft { get; }

    /// <summary>Lets the unit hide from now on. <see cref="Activate"/> hides it.</summary>
    void Enable();

    /// <summary>Makes the unit unable to hide.</summary>
    void Disable();

    /// <summary>Hides the unit.</summary>
    void Activate();

    /// <summary>Shows the unit.</summary>
    void Deactivate();

    /// <summary>The player begins to watch the unit.</summary>
    void StartDetection();

    /// <summary>The player no longer watches the unit.</summary>
    void StopDetection();

    /// <summary>Sets the seconds of the countdown that begins when the unit stops hiding (<see cref="TimeLeft"/>). Hiding itself has no time limit.</summary>
    void SetDuration(float duration);

    /// <summary>Stops the countdowns, and changes nothing else: a hidden unit stays hidden.</summary>
    void Reset();
}
