namespace Kestrova;

/// <summary>
/// A siren on a pole. A shot of the player wakes it; then it wails and draws the infected around, until it has to rest. Bloaters
/// are deaf.
/// </summary>
public sealed class Siren : Component
{
    /// <summary>Above every upgrade level of the sound cannon: some of the infected ignore a low one.</summary>
    const float SoundCannonLevel = 50;

    /// <summary>Metres within which the siren is heard.</summary>
    public float Reach = 62;
    public float WailDuration = 15;
    public float RestDuration = 20;

    /// <summary>Active as long as the siren wails.</summary>
    public SceneObject? Voice { get => field.NullIfDestroyed(); set; }

    DistractTriggerScript lure = null!;

    public bool IsReady => !lure.distractActive;
    public bool IsWailing => Voice is { Active: true };

    protected override void OnCreated() => lure = Owner.GetOrAdd<DistractTriggerScript>();

    protected override void OnStarted()
    {
        lure.distractResetTime = RestDuration;
        lure.zombieIdelTime = 0.6f;
        lure.m_ListOfZombieType = [UnitType.Zombie_Normal, UnitType.Zombie_Limper, UnitType.Zombie_Sprinter];
        SirenMark.Template.New().Get<SirenMark>()!.Siren = this;
    }

    [Message] void OnTakeDamage(SceneObject causer)
    {
        if (MissionManagerScript.ShotByPlayer(causer))
            Wake();
    }

    [Message] public void Wake()
    {
        if (!IsReady)
            return;

        lure.AttemptDistract(null, Reach, WailDuration, SoundCannonLevel);
        Voice?.Active = true;
        CancelCalls();
        After(WailDuration, Silence);
    }

    [Message] public void Silence() => Voice?.Active = false;
}
