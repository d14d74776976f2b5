namespace Kestrova;

/// <summary>How a unit sounds when it is hit.</summary>
public sealed class DamageAudioScript : Component
{
    public Template? explosiveDamagePrefab;
    public Template? bulletDamagePrefab;

    /// <summary>Heard with each hit, whatever its kind.</summary>
    public Template? damageStaticPrefab;

    GameSoundScript? explosiveDamageAudioRef;
    GameSoundScript? bulletDamageAudioRef;
    GameSoundScript? damageStaticAudioRef;

    protected override void OnCreated()
    {
        explosiveDamageAudioRef = CreateSound(explosiveDamagePrefab);
        bulletDamageAudioRef = CreateSound(bulletDamagePrefab);
        damageStaticAudioRef = CreateSound(damageStaticPrefab);
    }

    GameSoundScript? CreateSound(Template? sound) => sound?.New(parent: Owner).Get<GameSoundScript>();

    [Message] void OnTakeDamage(SceneObject? causer)
    {
        if (causer?.Get<DamageCauseScript>() is not { } cause)
            return;

        if (cause.m_DamageType == DamageType.DT_Bullet)
            bulletDamageAudioRef?.PlaySound();
        else if (cause.m_DamageType == DamageType.DT_ExplosiveOrdinance)
            explosiveDamageAudioRef?.PlaySound();

        damageStaticAudioRef?.PlaySound();
    }
}
