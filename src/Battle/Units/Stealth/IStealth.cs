namespace Kestrova;

/// <summary>A unit that can hide from the player.</summary>
public interface IStealth
{
    event Action OnActivateEvent;
    event Action OnDeActivateEvent;

    /// <summary>The unit can hide at all.</summary>
    bool Enabled { get; }

    /// <summary>The unit is hidden now.</summary>
    bool IsActive { get; }

    float TimeLeft { get; }

    void Enable();
    void Disable();
    void Activate();
    void Deactivate();
    void StartDetection();
    void StopDetection();
    void SetDuration(float duration);
    void Reset();
}
