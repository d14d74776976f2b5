namespace Kestrova;

/// <summary>Flies a plane across the battlefield, which drops a row of bombs.</summary>
public sealed class AirStrikeWeapon : Component
{
    /// <summary>Stands for no place: a weapon whose <see cref="WeaponScript.m_TargetPos"/> is this lets its shot fall.</summary>
    internal static readonly Vector3 StraightDown = new(0, -1, 0);

    const float CleanupDelay = 3;

    public SceneObject? airplane { get => field.NullIfDestroyed(); set; }
    public Template? bombToDrop;

    /// <summary>Metres a second.</summary>
    public float speed = 100;

    /// <summary>Seconds that the run takes.</summary>
    public float lifeTime = 4;

    /// <summary>Seconds until the plane comes.</summary>
    public float delay;
    public int bombsToDrop = 4;

    readonly List<SceneObject> droppedBombs = [];
    WeaponScript? parent;
    Vector3 direction;
    float timer;
    int bombsDropped;
    bool started;

    protected override void OnCreated() => PoolManagerScript.PrefillObjectsIntoPool(bombToDrop, bombsToDrop, capSpawn: true);   // unless there are as many copies already

    /// <summary>
    /// Starts the air strike: the plane flies from <paramref name="WorldPosition"/> in this direction. If the direction is zero, as when the weapon is
    /// right above its target, the plane flies along +Z.
    /// </summary>
    public void SetStartPositions(Vector3 WorldPosition, Vector3 Direction, WeaponScript master)
    {
        direction = Direction.LengthSquared() > 0.01f ? Vector3.Normalize(Direction) : Vector3.UnitZ;
        parent = master;
        timer = 0;
        started = delay == 0;
        Owner.Rotation = Quaternion.Identity;
        Owner.WarpTo(WorldPosition);
        airplane?.LookAt(WorldPosition + direction);
        Show(started);
        if (!started)
            After(delay, StartRun);
    }

    public void StartRun()
    {
        Show(true);
        started = true;
    }

    void Show(bool isVisible)
    {
        if (airplane is { } plane)
            plane.Active = isVisible;
    }

    protected override void OnPhysicsStep()
    {
        if (!started)
            return;

        Position += direction * speed * Time.PhysicsStep;
        timer += Time.PhysicsStep;
        if (timer / lifeTime * bombsToDrop > bombsDropped)
            DropBomb();

        if (timer < lifeTime)
            return;

        After(CleanupDelay, EmptyCachedList);
        started = false;
        Show(false);
    }

    void DropBomb()
    {
        bombsDropped++;
        if (parent.NullIfDestroyed() is not { } weapon || PoolManagerScript.FindPooledObject(bombToDrop, Position, Rotation) is not { } bomb)
            return;

        droppedBombs.Add(bomb);
        bomb.Get<InstigatorScript>()?.SetInstigator(weapon.Owner);
        weapon.SetTarget(null);
        weapon.m_TargetPos = StraightDown;
        bomb.Get<IOrdinanceScript>()?.OnFired(weapon);
    }

    /// <summary>Ends the air strike: returns its bombs to the pool, and switches it off.</summary>
    public void EmptyCachedList()
    {
        bombsDropped = 0;
        foreach (var bomb in droppedBombs)
            PoolManagerScript.ReturnToPool(bomb);

        droppedBombs.Clear();
        Owner.Active = false;
    }
}
