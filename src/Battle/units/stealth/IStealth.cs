namespace Kestrova;

/// A unit that can hide from the player.
public interface IStealth
{
    event Action OnActivateEvent;
    event Action OnDeActivateEvent;

    /// The unit can hide at all.
    bool Enabled { get; }

    /// The unit is hidden now.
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
