namespace Kestrova;

/// <summary>Aims, leads and fires.</summary>
public sealed partial class AutoPlayer
{
    /// <summary>Seconds: <see cref="Quickest"/> is the shortest reaction, <see cref="Hesitates"/> the most that chance adds.</summary>
    float Quickest => 0.25f / skill;
    float Hesitates => 0.25f / skill;

    /// <summary>Metres by which its aim is off, and seconds until it notices and corrects that.</summary>
    float Unsteady => 0.8f / skill;
    float Corrects => 0.5f / skill;

    /// <summary>Metres between aim and target within which firing begins.</summary>
    const float FiringDistance = 1.2f;

    /// <summary>Metres between aim and target beyond which a cannon stops firing.</summary>
    const float CeaseFireDistance = 2.2f;

    /// <summary>Metres between an enemy and a friend whom a shot would hurt, too.</summary>
    const float FriendDistance = 3.5f;

    /// <summary>Seconds by which the view lags behind the mouse.</summary>
    const float ViewLag = 0.2f;

    const float FlareInterval = 1.5f;

    /// <summary>Seconds from a shot's arrival until its damage counts as done.</summary>
    const float DamageDelay = 0.5f;

    /// <summary>Seconds for which the automatic player turns away from missiles.</summary>
    const float EvasionTime = 3;

    /// <summary>Seconds for which it aims before it turns away again.</summary>
    const float AimingTime = 4;

    Vector3 error;
    float reactsAt;
    float correctsAt;
    float missileSince = -1;
    float guidesUntil;
    float turnsAgain;
    bool isFiring;
    bool isTurning;

    void Attack(PlayerRudidControllerScript drone, SceneObject camera, Sighting enemy)
    {
        if (gun is not { } selectedGun)
            return;

        if (InHand != selectedGun.Weapon && Time.Now >= guidesUntil)
        {
            Fire(false);
            Hands.Tap(Key.Digit1 + selectedGun.Slot);
            return;
        }

        if (Time.Now >= correctsAt)
        {
            error = Error();
            correctsAt = Time.Now + Corrects;
        }

        var aim = drone.m_DesiredCameraTargetPos;
        CallHelp(aim);
        var flight = selectedGun.FlightTime(Vector3.Distance(camera.Position, enemy.Position));
        var targetPoint = Behind(enemy.Position, camera) + error + Aside(enemy) + (selectedGun.IsGuided ? default : enemy.Speed * flight);
        hand.Aim(aim, targetPoint + enemy.Speed * ViewLag, camera);

        var deviation = Vector3.Distance(aim with { Y = 0 }, targetPoint with { Y = 0 });
        var sees = enemy is { InView: true, IsUnclear: false } && Time.Now >= reactsAt && Time.Now - enemy.Since >= Quickest;
        if (selectedGun.IsCannon)
            Fire(sees && selectedGun.IsReady && deviation < (isFiring ? CeaseFireDistance : FiringDistance));
        else if (sees && selectedGun.IsReady && (selectedGun.Marks || deviation < FiringDistance) && selectedGun.Weapon.IsReadyToFire() && Time.Now >= guidesUntil)
            Launch(selectedGun, enemy, flight);
    }

    void Fire(bool shouldFire)
    {
        isFiring = shouldFire;
        hand.Fire(shouldFire);
    }

    /// <summary>The point on the ground that a unit's middle hides from the camera.</summary>
    static Vector3 Behind(Vector3 position, SceneObject camera)
    {
        var ground = Game.Current.Drawing.Ground?.SurfaceAt(position.X, position.Z) ?? 0;
        return position + camera.Forward * ((position.Y - ground) / MathF.Max(0.2f, -camera.Forward.Y));
    }

    /// <summary>Shifts the aim away from a friend beside the enemy.</summary>
    Vector3 Aside(Sighting enemy)
    {
        foreach (var friend in eyes.Friends)
        {
            var offset = enemy.Position - friend.Position;
            if (offset.Length() is > 0.1f and < FriendDistance)
                return offset with { Y = 0 } * (1.2f / offset.Length());
        }

        return default;
    }

    void Launch(Gun selectedGun, Sighting enemy, float flight)
    {
        if (selectedGun.Marks)
            hand.Touch(Drone!.m_CameraRef!.Get<Camera>()!.ToScreen(enemy.Position));

        Hands.Tap(Key.Space);
        if (selectedGun.IsGuided)
            guidesUntil = Time.Now + flight;

        foreach (var other in eyes.Enemies)
            if (other == enemy || Vector3.Distance(other.Position, enemy.Position) < selectedGun.Radius / 2)
                Expect(other, selectedGun.AreaDamage + (other == enemy ? selectedGun.Damage : 0), flight + DamageDelay);
    }

    static void Expect(Sighting victim, float damage, float within)
    {
        if (Time.Now > victim.ExpectedAt)
            victim.ExpectedDamage = 0;

        victim.ExpectedDamage += damage;
        victim.ExpectedAt = Time.Now + within;
    }

    Vector3 Error()
    {
        var chance = Game.Current.Random;
        var (sin, cos) = MathF.SinCos(chance.NextSingle() * MathF.Tau);
        return new Vector3(cos, 0, sin) * Unsteady * MathF.Sqrt(-2 * MathF.Log(1 - chance.NextSingle()));
    }

    /// <summary>Fires flares at missiles once it has noticed the warning. Without flares it turns away.</summary>
    void WatchForMissiles(PlayerRudidControllerScript drone)
    {
        if (isTurning && Time.Now >= turnsAgain - AimingTime)
            Turn(false);

        if (!PlayerRudidControllerScript.IsHunted)
            missileSince = -1;
        else if (missileSince < 0)
            missileSince = Time.Now;
        else if (Time.Now - missileSince >= Quickest + Hesitates && drone.HasFlares)
        {
            Hands.Tap(Key.F);
            missileSince = Time.Now + FlareInterval;
        }
        else if (Time.Now - missileSince >= Quickest + Hesitates && Time.Now >= turnsAgain && IsHuntedByLauncher)
        {
            turnsAgain = Time.Now + EvasionTime + AimingTime;
            Turn(true);
        }
    }

    /// <summary>True for a launcher's missile. Smaller ones aren't worth losing the aim.</summary>
    static bool IsHuntedByLauncher
    {
        get
        {
            foreach (var shot in Scene.GetTagged("Missile"))
                if (!shot.IsGone && shot is { ActiveInScene: true, Name: "Proj_SAM_Prefab" })
                    return true;

            return false;
        }
    }

    void Turn(bool shouldTurn)
    {
        Game.Current.Input.Post(shouldTurn ? InputEvent.Press(Key.D) : InputEvent.Release(Key.D));
        isTurning = shouldTurn;
    }
}
