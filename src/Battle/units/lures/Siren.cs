namespace Kestrova;

/// <summary>
/// A siren on a pole. A shot of the player wakes it; then it wails and draws the infected around, until it has to rest. Bloaters
/// are deaf.
/// </summary>
public sealed class Siren : Component
{
    const float Loudness = 50;

    /// <summary>Metres within which it is heard; seconds that it wails, and that it rests.</summary>
    public float Reach = 62, Wails = 15, Rests = 20;

    /// <summary>Active as long as the siren wails.</summary>
    public SceneObject? Voice { get => field.Live(); set; }

    DistractTriggerScript tower = null!;

    public bool IsReady => !tower.distractActive;
    public bool IsWailing => Voice is { Active: true };

    protected override void OnCreated() => tower = Owner.GetOrAdd<DistractTriggerScript>();

    protected override void OnStarted()
    {
        tower.distractResetTime = Rests;
        tower.zombieIdelTime = 0.6f;
        tower.m_ListOfZombieType = [UnitType.Zombie_Normal, UnitType.Zombie_Limper, UnitType.Zombie_Sprinter];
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

        tower.AttemptDistract(null, Reach, Wails, Loudness);
        Voice?.Active = true;
        CancelCalls();
        After(Wails, Silence);
    }

    [Message] public void Silence() => Voice?.Active = false;
}
