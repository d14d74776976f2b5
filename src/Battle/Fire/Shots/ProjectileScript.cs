namespace Kestrova;

/// <summary>A shot that flies: a shell, a rocket, a bomb, or a missile that follows its target.</summary>
public sealed partial class ProjectileScript : Component, IOrdinanceScript
{
    static readonly uint enemyLayers = Layers.Mask("TeamEnemy", "TeamZombie");

    /// <summary>The player's weapon whose upgrades the shot has; None for shots of units.</summary>
    public WeaponType WeaponPK;

    /// <summary>The camera follows the shot when it decides the mission.</summary>
    public bool enableKillCamera;

    /// <summary>Everybody on the field panics when the shot strikes, whatever weapon fired it.</summary>
    public bool isICBM;

    /// <summary>The trail and the sound that go with the shot.</summary>
    public Template[] m_SpawnPrefabList = [];

    /// <summary>Metres around the impact within which all enemies are hit, not only the one that the shot touches.</summary>
    public float m_DirectHitRadius = 2.5f;

    readonly List<SceneObject> attachments = [];
    Body body = null!;

    /// <summary>A shot that is fired now would decide the mission.</summary>
    bool finalKillShot;

    bool IsOfPlayer => WeaponPK is not (WeaponType.None or WeaponType.Countermeasures);

    protected override void OnCreated()
    {
        body = Get<Body>()!;
        if (IsOfPlayer)
            ApplyUpgrades();

        FillPool();
        Listen(MessageManagerScript.MissionEndEventList, EndWithMission);
        if (enableKillCamera)
            Listen(UnitsInArea.LastUnitEvent, isLast => finalKillShot = isLast);
    }

    void ApplyUpgrades()
    {
        SelectedWeaponFXIndex = GetExplosionIndex(WeaponPK, m_ExplosionUpgradeFXPrefabList);
        if (isClusterBomb)
        {
            m_SkeetNumber = (int)MathF.Round(Stat(WeaponStatType.AreaOfEffect));   // for a cluster bomb, this counts the bomblets
            return;
        }

        if (m_ExplosionAOEPrefab is not { } area)
            return;

        if (Get<DamageCauseScript>() is { } cause)
            cause.m_DamageAmount = Stat(WeaponStatType.Damage);

        // The blast is made later, from a template that all shots of this weapon share.
        if (area.Edit<ExplosionScript>() is not { } blast)
            return;

        if (!isClusterBombSkeet)
            blast.m_ExplosionRadius = Stat(WeaponStatType.AreaOfEffect);

        if (area.Edit<DamageCauseScript>() is { } splash)
            splash.m_DamageAmount = Stat(WeaponStatType.AreaDamage) / Math.Max(1, blast.m_ExpandSteps);
    }

    /// <summary>Finds the look that the weapon's upgrades have chosen for its explosions: the first, if there are no upgrades.</summary>
    internal static int GetExplosionIndex(WeaponType weapon, Template[] templates)
    {
        var chosen = PersistentDataManager.GetWeaponExplosionPrefabName($"{weapon}");
        return Math.Max(0, Array.FindLastIndex(templates, look => look.Name == chosen));
    }

    float Stat(WeaponStatType stat) => PersistentDataManager.GetWeaponStatValue($"{WeaponPK}", stat);

    protected override void OnEnabled()
    {
        Collided = false;
        DestroyedByAPS = false;   // APS: active protection system
        previousOffsetToClosestPoint = default;
        m_TargetPos = default;
        sinceLaunch = 0;
        sinceStop = 0;
        if (m_ExplodeTime > 0)
            After(m_ExplodeTime, OnDetonate);

        Owner.Rotation *= Turn.Euler(0, 0, Game.Current.Random.NextSingle() * 360);
    }

    protected override void OnDisabled()
    {
        SetTarget(null);
        CancelCalls();
    }

    public void OnFired(WeaponScript weap)
    {
        AnnounceShot();
        ReleaseAutoFlare();
        var isDropped = weap.m_TargetPos == AirStrikeWeapon.StraightDown;
        body.Velocity = (isDropped ? -Vector3.UnitY : Owner.Forward) * m_InitialSpeed;
        body.AngularVelocity = default;
        m_MaxSpeed = MathF.Max(m_MaxSpeed, m_InitialSpeed);
        InstantiateSpawnPrefabs();
        if (enableKillCamera && finalKillShot)
            HideTrail();

        SetShotLayer(Owner, weap);
        if (weap.m_Target is { } target)
            SetTarget(target);
        else if (!isDropped)
            m_TargetPos = weap.m_TargetPos;
    }

    /// <summary>Removes the shot's trail: the camera that follows would fly in its smoke.</summary>
    void HideTrail()
    {
        foreach (var made in attachments)
            made.Active = made.Name.Contains("Snd");   // sounds go on

        attachments.RemoveAll(static made => !made.Active);
    }

    /// <summary>Puts a shot on the layer for shots of its weapon's side.</summary>
    internal static void SetShotLayer(SceneObject shot, WeaponScript weapon)
    {
        var before = shot.Layer;
        shot.Layer = PhysicsLayers.GetShotLayer(weapon.Owner.Layer);
        shot.Send("OnChangedLayer", before);
    }

    /// <summary>True while a launcher's missile is in the air within <paramref name="distance"/> metres of a place.</summary>
    public static bool IsLauncherMissileWithin(float distance, Vector3 place)
    {
        foreach (var shot in Scene.GetTagged("Missile"))
            if (!shot.IsGone && shot is { ActiveInScene: true, Name: "Proj_SAM_Prefab" } && Vector3.Distance(shot.Position, place) < distance)
                return true;

        return false;
    }

    bool IsAntiAircraftShot => Owner.Name.StartsWith("Proj_SAM", StringComparison.Ordinal) || Owner.Name == "Proj_aagun_Prefab";

    /// <summary>Announces a shot at the drone, or a missile at the town, on the radio.</summary>
    void AnnounceShot()
    {
        if (IsAntiAircraftShot)
            Game.Current.Drawing.Cameras.FirstOrDefault()?.Send("PlayAAShot");
        else if (Owner.Name == "Proj_Scud_Prefab")
            Game.Current.Drawing.Cameras.FirstOrDefault()?.Send("PlayScudShot");
    }

    /// <summary>Some drones release a flare by themselves a moment after a shot at them.</summary>
    void ReleaseAutoFlare()
    {
        if (IsAntiAircraftShot && PersistentDataManager.IsAutoFlare)
            After(0.4f + 0.6f * Game.Current.Random.NextSingle(), KillProjSam);
    }

    /// <summary>Asks the drone for a flare against this shot, despite the name.</summary>
    void KillProjSam()
    {
        if (PersistentDataManager.IsAutoFlare)
            PlayerRudidControllerScript.OnProjSamFire.Raise(Owner);
    }

    /// <summary>Attaches the trail and the sound that go with the shot.</summary>
    public void InstantiateSpawnPrefabs()
    {
        foreach (var template in m_SpawnPrefabList)
            if (PoolManagerScript.FindAndParentPooledObject(Owner, template, Position, Rotation) is { } made)
                attachments.Add(made);
    }

    [Message] void OnLifeSpanEnd() => ReturnAttachments();

    void ReturnAttachments()
    {
        foreach (var made in attachments)
            PoolManagerScript.ReturnToPool(made);

        attachments.Clear();
    }
}
