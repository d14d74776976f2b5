namespace Kestrova;

/// <summary>
/// One of a herd of the infected that strolls past people as if they weren't there. It has no mark, and vanishes at the end of its way.
/// Noise wakes the whole herd; a shot wakes those around its victim.
/// </summary>
public sealed class Sleepwalker : Component
{
    const float CheckInterval = 0.25f;

    /// <summary>Seconds at the beginning in which noise doesn't wake the sleeper.</summary>
    const float DeafDuration = 10;

    /// <summary>Metres around a victim within which others wake.</summary>
    const float CryRadius = 14;

    /// <summary>Metres a second.</summary>
    const float StrollSpeed = 1.9f;

    static readonly uint infectedLayers = Layers.Mask("TeamZombie");

    public bool IsAsleep { get; private set; }

    public void FallAsleep()
    {
        SetAsleep(sleeps: true);
        Get<NavAgent>()?.Speed = StrollSpeed;
        Every(CheckInterval, WakeOrVanish, DeafDuration);
    }

    protected override void OnDisabled()
    {
        if (IsAsleep)
            SetAsleep(sleeps: false);

        CancelCalls();
    }

    void WakeOrVanish()
    {
        if (MissionManagerScript.Instance?.GetFrenzyDangerLevel() is > FrenzyDangerLevel.LOW)
            Wake();
        else if (Get<AgentPathFollowScript>() is { PotentialDestinations: [.., var goal] } && Bystander.CanVanish(Owner, goal))
            Owner.Active = false;
    }

    [Message] void OnTakeDamage(SceneObject causer)
    {
        if (!IsAsleep || !MissionManagerScript.ShotByPlayer(causer))
            return;   // shots of the player's soldiers wake nobody

        foreach (var hit in Physics.Overlap(Position, CryRadius, infectedLayers))
            hit.Object.Get<Sleepwalker>()?.Wake();
    }

    void Wake()
    {
        if (!IsAsleep)
            return;

        CancelCalls();
        SetAsleep(sleeps: false);
        Get<AgentPathFollowScript>()?.Hurry();
    }

    /// <summary>Puts the unit to sleep, or wakes it. A sleeper looks for no targets, and has no mark: the player has no reason to look for it.</summary>
    void SetAsleep(bool sleeps)
    {
        IsAsleep = sleeps;
        Get<AITargetSelectionScript>()?.On = !sleeps;
        Get<UIUnitScript>()?.On = !sleeps;
    }
}
