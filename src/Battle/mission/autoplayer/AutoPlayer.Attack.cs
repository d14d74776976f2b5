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

    /// <summary>Metres between aim and target: firing begins within <see cref="OnTarget"/>, and a cannon stops beyond <see cref="OffTarget"/>.</summary>
    const float OnTarget = 1.2f, OffTarget = 2.2f;

    /// <summary>Metres between an enemy and a friend whom a shot would hurt, too.</summary>
    const float Beside = 3.5f;

    /// <summary>Seconds by which the view lags behind the mouse.</summary>
    const float Glides = 0.2f;

    /// <summary>Seconds: `NextFlare` between two flares, `Grace` from a shot's arrival until its damage counts as done.</summary>
    const float NextFlare = 1.5f, Grace = 0.5f;

    /// <summary>Seconds: the automatic player turns away from missiles for `Turns`, then aims for `Shoots` before it turns again.</summary>
    const float Turns = 3, Shoots = 4;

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
        if (gun is not { } with)
            return;

        if (InHand != with.Weapon && Time.Now >= guidesUntil)
        {
            hand.Fire(isFiring = false);
            Hands.Tap(Key.Digit1 + with.Slot);
            return;
        }

        if (Time.Now >= correctsAt)
        {
            error = Error();
            correctsAt = Time.Now + Corrects;
        }

        var aim = drone.m_DesiredCameraTargetPos;
        CallHelp(aim);
        var flight = with.FlightTime(Vector3.Distance(camera.Position, enemy.Place));
        var at = Behind(enemy.Place, camera) + error + Aside(enemy) + (with.IsGuided ? default : enemy.Speed * flight);
        hand.Aim(aim, at + enemy.Speed * Glides, camera);

        var off = Vector3.Distance(aim with { Y = 0 }, at with { Y = 0 });
        var sees = enemy is { InView: true, IsUnclear: false } && Time.Now >= reactsAt && Time.Now - enemy.Since >= Quickest;
        if (with.IsCannon)
            hand.Fire(isFiring = sees && with.IsReady && off < (isFiring ? OffTarget : OnTarget));
        else if (sees && with.IsReady && (with.Marks || off < OnTarget) && with.Weapon.IsReadyToFire() && Time.Now >= guidesUntil)
            Launch(with, enemy, flight);
    }

    /// <summary>The point on the ground that a unit's middle hides from the camera.</summary>
    static Vector3 Behind(Vector3 place, SceneObject camera)
    {
        var ground = Game.Current.Drawing.Ground?.SurfaceAt(place.X, place.Z) ?? 0;
        return place + camera.Forward * ((place.Y - ground) / MathF.Max(0.2f, -camera.Forward.Y));
    }

    /// <summary>Shifts the aim away from a friend beside the enemy.</summary>
    Vector3 Aside(Sighting enemy)
    {
        foreach (var friend in eyes.Friends)
            if (enemy.Place - friend.Place is var way && way.Length() is > 0.1f and < Beside)
                return way with { Y = 0 } * (1.2f / way.Length());

        return default;
    }

    void Launch(Gun with, Sighting enemy, float flight)
    {
        if (with.Marks)
            hand.Touch(Drone!.m_CameraRef!.Get<Camera>()!.ToScreen(enemy.Place));

        Hands.Tap(Key.Space);
        if (with.IsGuided)
            guidesUntil = Time.Now + flight;

        foreach (var other in eyes.Enemies)
            if (other == enemy || Vector3.Distance(other.Place, enemy.Place) < with.Radius / 2)
                Expect(other, with.AreaDamage + (other == enemy ? with.Damage : 0), flight + Grace);
    }

    static void Expect(Sighting victim, float damage, float within)
    {
        if (Time.Now > victim.ExpectedAt)
            victim.Expected = 0;

        victim.Expected += damage;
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
        if (isTurning && Time.Now >= turnsAgain - Shoots)
            Turn(false);

        if (!PlayerRudidControllerScript.IsHunted)
            missileSince = -1;
        else if (missileSince < 0)
            missileSince = Time.Now;
        else if (Time.Now - missileSince >= Quickest + Hesitates && drone.HasFlares)
        {
            Hands.Tap(Key.F);
            missileSince = Time.Now + NextFlare;
        }
        else if (Time.Now - missileSince >= Quickest + Hesitates && Time.Now >= turnsAgain && IsHuntedByLauncher)
        {
            turnsAgain = Time.Now + Turns + Shoots;
            Turn(true);
        }
    }

    /// <summary>True for a launcher's missile. Smaller ones aren't worth losing the aim.</summary>
    static bool IsHuntedByLauncher
    {
        get
        {
            foreach (var shot in Scene.Tagged("Missile"))
                if (!shot.IsGone && shot is { ActiveInScene: true, Name: "Proj_SAM_Prefab" })
                    return true;

            return false;
        }
    }

    void Turn(bool on)
    {
        Game.Current.Input.Post(on ? InputEvent.Press(Key.D) : InputEvent.Release(Key.D));
        isTurning = on;
    }
}
