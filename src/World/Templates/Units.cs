namespace Kestrova.World;

/// Puts units together: what people and vehicles have in common.
static class Units
{
    /// Units look for targets a little beyond where they can hit them.
    const float LookBeyond = 15;

    /// How much faster the infected run once noise has driven them wild. Where the player's noise is measured they stroll before,
    /// and half of them run as soon as it is loud.
    const float Wild = 1.3f;
    const int RunWhenLoud = 50;

    /// One cry may be a mistake.
    const int CriesToAct = 2;

    /// Shares of its range: a unit that follows a target halts at the first, and goes on beyond the second.
    const float Near = 0.75f, Far = 0.9f;

    /// Metres from where the player sends soldiers at which they begin to fight again.
    const float Obeys = 6;

    /// Degrees a second, and metres a second that it gains in one: a boat is no car.
    const float BoatTurns = 50, BoatGains = 3;

    /// The layers that each side fights.
    static readonly uint forEnemies = Layers.Mask("TeamAlly", "TeamZombie", "TeamRudid", "Building"),
        forAllies = Layers.Mask("TeamEnemy", "TeamZombie"), forInfected = Layers.Mask("TeamAlly", "TeamEnemy");

    /// Our soldiers let nobody burst beside them, and waste no shots on concrete.
    static readonly UnitType[] leftToPlayer = [UnitType.Zombie_Boomshiner, UnitType.Bunker];

    public static void Build(SceneObject unit, UnitRecord data)
    {
        if (unit.Get<FlightSimulation>() is null)
            unit.Look(data.Look ?? unit.Name);
        unit.Layer = Layers.Number(data.Side);
        unit.Add<TypeInfoScript>(type =>
            (type.m_UnitType, type.m_UniqueUnitType) = (data.Type, data.Kind ?? Enum.Parse<UniqueUnitType>($"{data.Type}")));
        unit.Add<HealthScript>(health => health.m_HealthMax = data.Health);
        if (data.Side == "Bystander")
            unit.Add<Bystander>();
        else
            unit.Add<UIUnitScript>(mark => mark.m_IdentMarkerOffset.Y = (data.Size?[1] ?? 1.9f) + 1.1f);
        unit.Add<LockedByWeaponScript>();
        unit.Add<TrackedByProjScript>();
        if (data.Weapon is { } weapon)
            Arm(unit, weapon, UnitData.Weapon(weapon));
        if (data.Size is null && unit.Get<AITargetSelectionScript>() is { } eyes)
        {
            eyes.m_AlertAlliesMax = Math.Max(eyes.m_AlertAlliesMax, CriesToAct);
            if (eyes.m_TargetTagList is not [Player.Tag])   // riflemen would aim at the drone, out of their reach, and stand still
                eyes.m_AlertAlliesRadius = data.Cry;
        }
        if (data.Type == UnitType.Heli)
            unit.Add<AssaultFlight>(flight => flight.Clip = Clips.JumpOut);
        else if (data.Run > 0)
            Move(unit, data);
    }

    static void Move(SceneObject unit, UnitRecord data)
    {
        var (width, length) = data.Size is [var w, _, var l] ? (w, l) : (1, 1);
        unit.Add<NavAgent>(agent =>
        {
            (agent.Speed, agent.Radius, agent.Length) = (data.Walk, width / 2, length);
            if (data.Floats)
                (agent.Areas, agent.TurnSpeed, agent.Acceleration) = (Navigation.AtSea, BoatTurns, BoatGains);
        });
        unit.Add<AgentPathFollowScript>(follow =>
        {
            (follow.m_SpeedTarget, follow.m_SpeedPanic, follow.m_speedFrenzy) = (data.Run, data.Run, data.Run * Wild);
            (follow.m_FullSpeedAtTargetPercentage_GreenMode, follow.m_FullSpeedAtTargetPercentage_YellowMode) = (0, RunWhenLoud);
        });
        unit.Add<AgentTankPhysicsMoveScript>(move =>
        {
            move.m_MovementOnTargetAcquired = data.Fight
                ?? (data.Size is null ? AIMovementOnTargetAcquired.Follow : AIMovementOnTargetAcquired.ForceMove);
            move.m_PathAheadDist = 1 + length / 2;
            if (data.Weapon is not { } weapon || UnitData.Weapon(weapon) is { IsMelee: true })
                return;
            var range = UnitData.Weapon(weapon).Range;
            (move.m_TargetFollowDistance, move.m_MinFollowDistance) = (range * Near, range * Far);
        });
        unit.Add<MockRigidBodyScript>();
    }

    static void Arm(SceneObject unit, string name, UnitWeaponRecord data)
    {
        var muzzle = unit.FindDeep("Muzzle") ?? (data.IsMelee ? null : unit.Child("Muzzle", SlitOf(unit)));
        var weapon = unit.Child("Weapon", build: o =>
        {
            o.Layer = data.Layer is { } layer ? Layers.Number(layer) : 0;   // 0 follows its unit from side to side
            o.Add<InstigatorScript>(i => i.m_InstigatorRef = unit);
            if (data.IsMelee)
                o.Add<DamageCauseScript>(cause => cause.m_DamageAmount = data.Damage);
            o.Add<WeaponScript>(w => Set(w, name, data, muzzle));
        });
        unit.Add<AIWeaponControllerScript>(c =>
            (c.m_WeaponRef, c.m_MuzzleRef, c.m_Range, c.m_ReloadIdle) = (weapon, muzzle, data.Range, data.Reload));
        unit.Add<AITargetSelectionScript>(t =>
        {
            (t.m_Range, t.muzzleRef, t.m_TargetTagList) = (data.Sight ?? data.Range + LookBeyond, muzzle, data.At);
            t.m_RequireLOS = !data.Climbs;
            if (data.Climbs || data.At is [Player.Tag])   // at houses far away or at the player alone, whatever others cry out
                t.m_AlertAlliesMax = int.MaxValue;
            t.m_TargetLayer = (LayerType)unit.Layer switch
            {
                LayerType.Ally => forAllies,
                LayerType.Zombie => forInfected,
                _ => forEnemies,
            };
            if (unit.Layer == (int)LayerType.Ally)
                (t.m_WaypointOverrideRange, t.Spares) = (Obeys, leftToPlayer);
            // Everybody begins at another moment, so that not all look round in the same frame.
            t.m_InitialTargetUpdateDelay = 0.5f + Game.Current.Random.NextSingle();
        });
    }

    /// The point where shots leave a unit that fires out of a slit.
    static Vector3 SlitOf(SceneObject unit) =>
        unit.Get<BoxCollider>() is { } box ? new(0, box.Size.Y * 0.6f, box.Size.Z / 2 + 0.2f) : new(0, 1.4f, 1);

    static void Set(WeaponScript weapon, string name, UnitWeaponRecord data, SceneObject? muzzle)
    {
        (weapon.m_PrefireTime, weapon.m_RateOfFire, weapon.m_RandomSpread) = (data.Aim, data.Pause, data.Spread);
        (weapon.m_BurstAmount, weapon.m_BurstRate) = (data.Burst, data.BurstPause);
        (weapon.m_ClipSize, weapon.m_ReloadTime, weapon.m_AutoAimToTarget) = (data.Clip, data.Reload, !data.Climbs);
        weapon.m_MuzzleInfoList =
        [
            new()
            {
                m_MuzzleRef = muzzle ?? weapon.Owner, m_MuzzleAudioPrefab = SoundTemplates.UnitWeapon(data.Sound),
                m_MuzzleFlashPrefab = muzzle is null ? null : EffectTemplates.MuzzleFlash,
            },
        ];
        if (data.IsMelee)
            weapon.m_FireType = WeaponFireType.EFT_Melee;
        else
            weapon.m_FirePrefab = ShotTemplates.All[name];
    }
}
