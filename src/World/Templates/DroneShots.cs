namespace Kestrova.World;

/// <summary>What the weapons of the player's drones fire, and what happens where it strikes.</summary>
static class DroneShots
{
    const int VariantCount = 3;
    const float BonusDamageFactor = 1.5f;
    const float MaxFlightDuration = 8;
    const float GrowthPerStep = 0.2f;

    /// <summary>Makes the shot of a weapon.</summary>
    public static Template Make(WeaponType type)
    {
        var name = $"{type}";
        var explosions = Enumerable.Range(0, VariantCount).Select(step => new Template($"Explosions/Explosion_{name}_{step + 1}",
            o => AddExplosion(o, UnitData.DroneWeapon(name), step))).ToArray();
        var area = new Template($"Blasts/Blast_{name}", o => AddBlastDamage(o, UnitData.DroneWeapon(name)));
        var mark = new Template($"Marks/Mark_{name}", o => AddGroundMark(o, UnitData.DroneWeapon(name)));
        var bomblet = new Template($"Shots/Bomblet_{name}", o => BuildProjectile(o, type, UnitData.DroneWeapon(name), explosions, area, mark));
        return new($"Shots/{name}", o =>
        {
            var data = UnitData.DroneWeapon(name);
            if (data.Shot == ShotKind.Shell)
                BuildInstantHit(o, type, data, explosions, mark);
            else if (data.Shot == ShotKind.Cluster)
                BuildClusterBomb(o, type, data, bomblet);
            else
                BuildProjectile(o, type, data, explosions, area, mark);
        });
    }

    /// <summary>The sound of an explosion, once for each of its sizes.</summary>
    static Template[] GetSounds(DroneWeaponRecord data)
    {
        var sound = data is { Shot: ShotKind.Shell, Blast: < 1 } ? SoundTemplates.LightHit : SoundTemplates.FindOneShot(data.Boom);
        return sound is null ? [] : [.. Enumerable.Repeat(sound, VariantCount)];
    }

    static void AddDamageCause(SceneObject o, DamageType type, DroneWeaponRecord data)
    {
        o.Add<InstigatorScript>();
        o.Add<DamageCauseScript>(cause =>
            {
                cause.m_DamageType = type;
                cause.bonusDamageAgainst = data.Against;
                cause.m_BonusDamageMultiplier = BonusDamageFactor;
            });
    }

    static void BuildInstantHit(SceneObject shot, WeaponType type, DroneWeaponRecord data, Template[] explosions, Template mark)
    {
        AddDamageCause(shot, DamageType.DT_Bullet, data);
        shot.Add<InstantHitScript>(hit =>
        {
            hit.WeaponPK = type;
            hit.m_TracerPrefab = EffectTemplates.CannonTracer;
            hit.m_TracerSpeed = 260;
            hit.m_ExplosionUpgradeFXPrefabList = explosions;
            hit.m_SoundFXPrefabList = GetSounds(data);
            hit.GroundImpactPrefab = mark;
            hit.m_DamageRadius = 1.4f + data.Blast;
        });
    }

    static void BuildProjectile(SceneObject shot, WeaponType type, DroneWeaponRecord data, Template[] explosions, Template area, Template mark)
    {
        AddDamageCause(shot, DamageType.DT_ExplosiveOrdinance, data);
        AddProjectile(shot, data);
        var flight = shot.Get<ProjectileScript>()!;
        flight.WeaponPK = type;
        flight.m_ExplosionAOEPrefab = area;
        flight.m_ExplosionUpgradeFXPrefabList = explosions;
        flight.GroundImpactPrefab = mark;
        flight.m_SoundFXPrefabList = GetSounds(data);
        if (data.Shot == ShotKind.Cluster)
        {
            flight.isClusterBombSkeet = true;
            shot.Layer = Layers.IndexOf("TeamRudidProj");
            flight.m_SpawnPrefabList = [];
            flight.m_RotationFollowsVelocity = true;
            shot.Get<Body>()!.UsesGravity = true;
            shot.Add<ClusterSkeetScript>(bomblet => bomblet.m_RandomSpread = 0.2f);
        }
        else if (data.Shot == ShotKind.Guided)
            shot.Add<InputGuideProjScript>();
    }

    static void AddProjectile(SceneObject shot, DroneWeaponRecord data)
    {
        var falls = data.Shot is ShotKind.Bomb or ShotKind.Cluster;
        shot.Tag = "Missile";
        shot.Add<SphereCollider>(ball => ball.Radius = 0.3f);
        shot.Add<Body>(body => { body.UsesGravity = false; body.FreezesRotation = true; });
        shot.Add<Model>(model =>
        {
            model.Mesh = falls ? UnitMeshes.FallingBomb : UnitMeshes.Rocket;
            model.Moves = true;
            model.Size = MathF.Max(1, data.Blast * 0.5f);
        });
        shot.Add<ProjectileScript>(flight =>
        {
            flight.m_InitialSpeed = data.Speed;
            flight.m_MaxSpeed = data.TopSpeed;
            flight.m_Accelleration = data.Gain;
            flight.m_Homing = data.Turn > 0;
            flight.m_HomingRate = data.Turn;
            flight.m_HomingStartTime = 0.3f;
            flight.m_ExplodeTime = MaxFlightDuration;
            flight.m_NeverMiss = true;   // hits a target that it passes
            flight.enableKillCamera = !falls;
            flight.m_SpawnPrefabList = falls ? [] : [EffectTemplates.RocketTrail];
        });
        if (!falls)
            shot.AddLoopingSound("missile_flight");
    }

    static void BuildClusterBomb(SceneObject bomb, WeaponType type, DroneWeaponRecord data, Template bomblet)
    {
        AddDamageCause(bomb, DamageType.DT_ExplosiveOrdinance, data);
        AddProjectile(bomb, data);
        bomb.Add<ProjHeightDetonateScript>(height => height.m_MinHeight = 45);
        var flight = bomb.Get<ProjectileScript>()!;
        flight.WeaponPK = type;
        flight.isClusterBomb = true;
        flight.m_ClusterBombSkeetPrefab = bomblet;
    }

    /// <summary>Adds the explosion that is seen. Better weapons make bigger ones.</summary>
    static void AddExplosion(SceneObject o, DroneWeaponRecord data, int step)
    {
        var size = data.Blast * (1 + step * GrowthPerStep);
        if (data.Shot == ShotKind.Shell)
            o.Add<ShellHit>(hit => { hit.Size = size; hit.Seed = Game.Current.Random.Next(); });
        else
            o.Add<Explosion>(e => { e.Size = size; e.Seed = Game.Current.Random.Next(); });

        o.Add<WaterSplash>(splash => { splash.Size = size; splash.Seed = Game.Current.Random.Next(); });
        o.Add<LifeSpanScript>(life =>
        {
            life.m_LifeSpan = data.Shot == ShotKind.Shell ? 1.6f : 5 + size;
            life.m_Pooled = true;
        });
    }

    /// <summary>Adds the explosion's damage, and the shake of the player's view.</summary>
    static void AddBlastDamage(SceneObject o, DroneWeaponRecord data)
    {
        AddDamageCause(o, DamageType.DT_ExplosiveSplash, data);
        o.Add<ExplosionScript>(blast =>
            {
                blast.m_ExpandSteps = 2;
                blast.m_ShakeCamera = true;
                blast.m_CameraShakeMagnitude = data.Blast * 0.4f;
            });
        o.Add<LifeSpanScript>(life => { life.m_LifeSpan = 1; life.m_Pooled = true; });
    }

    static void AddGroundMark(SceneObject o, DroneWeaponRecord data)
    {
        o.Add<GroundMark>(mark =>
        {
            mark.IsShellMark = data.Shot == ShotKind.Shell;
            mark.Radius = mark.IsShellMark ? 0.6f + data.Blast * 0.6f : data.Blast * 2;
        });
        o.Add<LifeSpanScript>(life => { life.m_LifeSpan = 0.1f; life.m_Pooled = true; });
    }
}
