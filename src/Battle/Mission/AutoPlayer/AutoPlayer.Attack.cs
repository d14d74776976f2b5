namespace Kestrova;

/// <summary>Aims, leads and fires.</summary>
public sealed partial class AutoPlayer
{
    /// <summary>Metres between aim and target within which firing begins.</summary>
    const float AimTolerance = 1.2f;

    /// <summary>Metres between aim and target beyond which a cannon stops firing.</summary>
    const float AimToleranceWhileFiring = 2.2f;

    /// <summary>Metres between an enemy and a friend whom a shot would hurt, too.</summary>
    const float FriendDistance = 3.5f;

    /// <summary>Metres by which the aim shifts away from such a friend.</summary>
    const float FriendShift = 1.2f;

    /// <summary>Seconds by which the view lags behind the mouse.</summary>
    const float ViewLag = 0.2f;

    const float FlareInterval = 1.5f;

    /// <summary>Seconds from a shot's arrival until its damage counts as done.</summary>
    const float DamageDelay = 0.5f;

    /// <summary>Seconds for which the automatic player turns away from missiles.</summary>
    const float EvasionTime = 3;

    /// <summary>Seconds of aiming between two such turns.</summary>
    const float AimingTime = 4;

    Vector3 aimError;
    float hesitationEndTime;
    float nextCorrectionTime;
    float missileWarningTime = -1;
    float guidanceEndTime;
    float nextTurnTime;
    bool isFiring;
    bool isTurning;

    /// <summary>Seconds of the shortest reaction.</summary>
    float MinReactionTime => 0.25f / skill;

    /// <summary>Seconds that chance adds to a reaction at most.</summary>
    float MaxHesitation => 0.25f / skill;

    /// <summary>Standard deviation of the aim's error in each direction, in metres.</summary>
    float AimSpread => 0.8f / skill;

    /// <summary>Seconds until an error of the aim is noticed and corrected.</summary>
    float CorrectionInterval => 0.5f / skill;

    void Attack(PlayerRudidControllerScript drone, SceneObject camera, Sighting enemy)
    {
        if (gun is not { } selectedGun)
            return;

        if (CurrentWeapon != selectedGun.Weapon && Time.Now >= guidanceEndTime)
        {
            SetFiring(false);
            AutoPlayerInput.Tap(Key.Digit1 + selectedGun.Slot);
            return;
        }

        if (Time.Now >= nextCorrectionTime)
        {
            aimError = PickAimError();
            nextCorrectionTime = Time.Now + CorrectionInterval;
        }

        var aim = drone.m_DesiredCameraTargetPos;
        TryCallAirStrike(aim);
        var flightTime = selectedGun.GetFlightTime(Vector3.Distance(camera.Position, enemy.Position));
        var lead = selectedGun.IsGuided ? default : enemy.Velocity * flightTime;
        var targetPoint = ProjectToGround(enemy.Position, camera) + aimError + GetOffsetFromFriends(enemy) + lead;
        input.Aim(aim, targetPoint + enemy.Velocity * ViewLag, camera);

        var deviation = Vector3.Distance(aim with { Y = 0 }, targetPoint with { Y = 0 });
        var canSee = enemy is { InView: true, IsUnidentified: false } && Time.Now >= hesitationEndTime && Time.Now - enemy.InViewSince >= MinReactionTime;
        var canFire = canSee && selectedGun.IsLoadedAndCool;
        if (selectedGun.IsCannon)
            SetFiring(canFire && deviation < (isFiring ? AimToleranceWhileFiring : AimTolerance));
        else if (canFire && (selectedGun.NeedsMarkedTargets || deviation < AimTolerance)
            && selectedGun.Weapon.IsReadyToFire() && Time.Now >= guidanceEndTime)
            Launch(selectedGun, enemy, flightTime);
    }

    void SetFiring(bool shouldFire)
    {
        isFiring = shouldFire;
        input.SetFiring(shouldFire);
    }

    /// <summary>The point on the ground that a unit's middle hides from the camera.</summary>
    static Vector3 ProjectToGround(Vector3 position, SceneObject camera)
    {
        var ground = Game.Current.Drawing.Ground?.SurfaceAt(position.X, position.Z) ?? 0;
        return position + camera.Forward * ((position.Y - ground) / MathF.Max(0.2f, -camera.Forward.Y));
    }

    /// <summary>Shifts the aim away from a friend beside the enemy.</summary>
    Vector3 GetOffsetFromFriends(Sighting enemy)
    {
        foreach (var friend in vision.Friends)
        {
            var offset = enemy.Position - friend.Position;
            if (offset.Length() is > 0.1f and < FriendDistance)
                return offset with { Y = 0 } * (FriendShift / offset.Length());
        }

        return default;
    }

    void Launch(Gun selectedGun, Sighting enemy, float flightTime)
    {
        if (selectedGun.NeedsMarkedTargets)
            input.MarkTarget(Drone!.m_CameraRef!.Get<Camera>()!.ToScreen(enemy.Position));

        AutoPlayerInput.Tap(Key.Space);
        if (selectedGun.IsGuided)
            guidanceEndTime = Time.Now + flightTime;

        foreach (var other in vision.Enemies)
            if (other == enemy || Vector3.Distance(other.Position, enemy.Position) < selectedGun.Radius / 2)
                AddExpectedDamage(other, selectedGun.AreaDamage + (other == enemy ? selectedGun.Damage : 0), flightTime + DamageDelay);
    }

    static void AddExpectedDamage(Sighting victim, float damage, float delay)
    {
        if (Time.Now > victim.LastExpectedHitTime)
            victim.ExpectedDamage = 0;

        victim.ExpectedDamage += damage;
        victim.LastExpectedHitTime = Time.Now + delay;
    }

    /// <summary>Normally distributed in both directions (Box-Muller).</summary>
    Vector3 PickAimError()
    {
        var random = Game.Current.Random;
        var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        return new Vector3(cos, 0, sin) * AimSpread * MathF.Sqrt(-2 * MathF.Log(1 - random.NextSingle()));
    }

    /// <summary>Fires flares a moment after the warning of a missile. Without flares, turns away.</summary>
    void WatchForMissiles(PlayerRudidControllerScript drone)
    {
        if (isTurning && Time.Now >= nextTurnTime - AimingTime)
            SetTurning(false);

        if (!PlayerRudidControllerScript.IsHunted)
        {
            missileWarningTime = -1;
            return;
        }

        if (missileWarningTime < 0)
            missileWarningTime = Time.Now;

        if (Time.Now - missileWarningTime < MinReactionTime + MaxHesitation)
            return;

        if (drone.HasFlares)
        {
            AutoPlayerInput.Tap(Key.F);
            missileWarningTime = Time.Now + FlareInterval;   // as if the next warning came then
        }
        else if (Time.Now >= nextTurnTime
            && ProjectileScript.IsLauncherMissileWithin(float.PositiveInfinity, drone.Position))   // smaller missiles aren't worth losing the aim
        {
            nextTurnTime = Time.Now + EvasionTime + AimingTime;
            SetTurning(true);
        }
    }

    void SetTurning(bool shouldTurn)
    {
        Game.Current.Input.Post(shouldTurn ? InputEvent.Press(Key.D) : InputEvent.Release(Key.D));
        isTurning = shouldTurn;
    }
}
