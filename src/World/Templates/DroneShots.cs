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
        var looks = Enumerable.Range(0, VariantCount).Select(step => new Template($"Explosions/Explosion_{name}_{step + 1}",
            o => Explode(o, UnitData.DroneWeapon(name), step))).ToArray();
        var area = new Template($"Blasts/Blast_{name}", o => Hurt(o, UnitData.DroneWeapon(name)));
        var mark = new Template($"Marks/Mark_{name}", o => Burn(o, UnitData.DroneWeapon(name)));
        var bomblet = new Template($"Shots/Bomblet_{name}", o => Fly(o, type, UnitData.DroneWeapon(name), looks, area, mark));
        return new($"Shots/{name}", o =>
        {
            var data = UnitData.DroneWeapon(name);
            if (data.Shot == ShotKind.Shell)
                Strike(o, type, data, looks, mark);
            else if (data.Shot == ShotKind.Cluster)
                Scatter(o, type, data, bomblet);
            else
                Fly(o, type, data, looks, area, mark);
        });
    }

    /// <summary>One sound for each look.</summary>
    static Template[] Sounds(DroneWeaponRecord data) => [.. Enumerable.Repeat(
        data is { Shot: ShotKind.Shell, Blast: < 1 } ? SoundTemplates.LightHit : SoundTemplates.GetOneShot(data.Boom), VariantCount)];

    static void Cause(SceneObject o, DamageType type, DroneWeaponRecord data)
    {
        o.Add<InstigatorScript>();
        o.Add<DamageCauseScript>(cause =>
            { cause.m_DamageType = type; cause.bonusDamageAgainst = data.Against; cause.m_BonusDamageMultiplier = BonusDamageFactor; });
    }

    static void Strike(SceneObject shot, WeaponType type, DroneWeaponRecord data, Template[] looks, Template mark)
    {
        Cause(shot, DamageType.DT_Bullet, data);
        shot.Add<InstantHitScript>(hit =>
        {
            hit.WeaponPK = type;
            hit.m_TracerPrefab = EffectTemplates.CannonTracer;
            hit.m_TracerSpeed = 260;
            hit.m_ExplosionUpgradeFXPrefabList = looks;
            hit.m_SoundFXPrefabList = Sounds(data);
            hit.GroundImpactPrefab = mark;
            hit.m_DamageRadius = 1.4f + data.Blast;
        });
    }

    static void Fly(SceneObject shot, WeaponType type, DroneWeaponRecord data, Template[] looks, Template area, Template mark)
    {
        Cause(shot, DamageType.DT_ExplosiveOrdinance, data);
        Throw(shot, data);
        var flight = shot.Get<ProjectileScript>()!;
        flight.WeaponPK = type;
        flight.m_ExplosionAOEPrefab = area;
        flight.m_ExplosionUpgradeFXPrefabList = looks;
        flight.GroundImpactPrefab = mark;
        flight.m_SoundFXPrefabList = Sounds(data);
        if (data.Shot == ShotKind.Cluster)
        {
            flight.isClusterBombSkeet = true;
            shot.Layer = Layers.Number("TeamRudidProj");
            flight.m_SpawnPrefabList = [];
            flight.m_RotationFollowsVelocity = true;
            shot.Get<Body>()!.UsesGravity = true;
            shot.Add<ClusterSkeetScript>(bomblet => bomblet.m_RandomSpread = 0.2f);
        }
        else if (data.Shot == ShotKind.Guided)
            shot.Add<InputGuideProjScript>();
    }

    static void Throw(SceneObject shot, DroneWeaponRecord data)
    {
        var falls = data.Shot is ShotKind.Bomb or ShotKind.Cluster;
        shot.Tag = "Missile";
        shot.Add<SphereCollider>(ball => ball.Radius = 0.3f);
        shot.Add<Body>(body => { body.UsesGravity = false; body.FreezesRotation = true; });
        shot.Add<Model>(model => { model.Mesh = falls ? UnitMeshes.FallingBomb : UnitMeshes.Rocket; model.Moves = true; model.Size = MathF.Max(1, data.Blast * 0.5f); });
        shot.Add<ProjectileScript>(flight =>
        {
            flight.m_InitialSpeed = data.Speed;
            flight.m_MaxSpeed = data.TopSpeed;
            flight.m_Accelleration = data.Gain;
            flight.m_Homing = data.Turn > 0;
            flight.m_HomingRate = data.Turn;
            flight.m_HomingStartTime = 0.3f;
            flight.m_ExplodeTime = MaxFlightDuration;
            flight.m_NeverMiss = true;
            flight.enableKillCamera = !falls;
            flight.m_SpawnPrefabList = falls ? [] : [EffectTemplates.RocketTrail];
        });
        if (!falls)
            shot.Hum("missile_flight");
    }

    static void Scatter(SceneObject bomb, WeaponType type, DroneWeaponRecord data, Template bomblet)
    {
        Cause(bomb, DamageType.DT_ExplosiveOrdinance, data);
        Throw(bomb, data);
        bomb.Add<ProjHeightDetonateScript>(height => height.m_MinHeight = 45);
        var flight = bomb.Get<ProjectileScript>()!;
        flight.WeaponPK = type;
        flight.isClusterBomb = true;
        flight.m_ClusterBombSkeetPrefab = bomblet;
    }

    /// <summary>Adds the explosion that is seen. Better weapons make bigger ones.</summary>
    static void Explode(SceneObject o, DroneWeaponRecord data, int step)
    {
        var size = data.Blast * (1 + step * GrowthPerStep);
        if (data.Shot == ShotKind.Shell)
            o.Add<ShellHit>(hit => { hit.Size = size; hit.Seed = Game.Current.Random.Next(); });
        else
            o.Add<Explosion>(e => { e.Size = size; e.Seed = Game.Current.Random.Next(); });

        o.Add<Splash>(splash => { splash.Size = size; splash.Seed = Game.Current.Random.Next(); });
        o.Add<LifeSpanScript>(life => { life.m_LifeSpan = data.Shot == ShotKind.Shell ? 1.6f : 5 + size; life.m_Pooled = true; });
    }

    /// <summary>Adds the explosion's damage, and the shake of the player's view.</summary>
    static void Hurt(SceneObject o, DroneWeaponRecord data)
    {
        Cause(o, DamageType.DT_ExplosiveSplash, data);
        o.Add<ExplosionScript>(blast =>
            { blast.m_ExpandSteps = 2; blast.m_ShakeCamera = true; blast.m_CameraShakeMagnitude = data.Blast * 0.4f; });
        o.Add<LifeSpanScript>(life => { life.m_LifeSpan = 1; life.m_Pooled = true; });
    }

    static void Burn(SceneObject o, DroneWeaponRecord data)
    {
        o.Add<GroundMark>(mark =>
        {
            mark.IsOfShell = data.Shot == ShotKind.Shell;
            mark.Radius = mark.IsOfShell ? 0.6f + data.Blast * 0.6f : data.Blast * 2;
        });
        o.Add<LifeSpanScript>(life => { life.m_LifeSpan = 0.1f; life.m_Pooled = true; });
    }
}
