namespace Kestrova;

/// One of a herd that strolls past people as if they weren't there, unmarked, and vanishes at the end of its way. Noise wakes
/// all of them, and a shot those around it.
public sealed class Sleepwalker : Component
{
    /// Seconds, also until noise that was there before them can wake them, metres around one who is hurt, and metres a second.
    const float Rhythm = 0.25f, Deaf = 10, Cry = 14, Strolls = 1.9f;

    static readonly uint infected = Layers.Mask("TeamZombie");

    public bool Sleeps { get; private set; }

    public void FallAsleep()
    {
        Switch(sleeps: true);
        Get<NavAgent>()?.Speed = Strolls;
        Every(Rhythm, nameof(Drift), Deaf);
    }

    protected override void OnDisabled()
    {
        if (Sleeps)
            Switch(sleeps: false);
        CancelCalls();
    }

    void Drift()
    {
        if (MissionManagerScript.Instance?.GetFrenzyDangerLevel() is > FrenzyDangerLevel.LOW)
            Wake();
        else if (Get<AgentPathFollowScript>() is { PotentialDestinations: [.., var end] } && Bystander.HasLeft(Owner, end))
            Owner.Active = false;
    }

    [Message] void OnTakeDamage(SceneObject causer)
    {
        if (!Sleeps || !MissionManagerScript.ShotByPlayer(causer))
            return;   // the own side takes care
        foreach (var hit in Physics.Overlap(Position, Cry, infected))
            hit.Object.Get<Sleepwalker>()?.Wake();
    }

    void Wake()
    {
        if (!Sleeps)
            return;
        CancelCalls();
        Switch(sleeps: false);
        Get<AgentPathFollowScript>()?.Hurry();
    }

    /// Who sleeps looks for nobody, and the player has no reason to look for him.
    void Switch(bool sleeps)
    {
        Sleeps = sleeps;
        Get<AITargetSelectionScript>()?.On = !sleeps;
        Get<UIUnitScript>()?.On = !sleeps;
    }
}
