namespace Kestrova;

/// <summary>Chooses the target and the weapon.</summary>
public sealed partial class AutoPlayer
{
    /// <summary>Factors for enemies whom the mission is about, and for those whose rockets and shells hurt most.</summary>
    const float Wanted = 3, Dangerous = 2;

    /// <summary>Worth of all other enemies in a match. Those that its challenge asks for have 1.</summary>
    const float BesideGoal = 0.2f;

    /// <summary>Metres from what the player guards: at <see cref="Away"/> an enemy's urgency is 1, and it grows on the way there. <see cref="Touching"/> limits it.</summary>
    const float Away = 25, Touching = 5;

    /// <summary>Least urgency of a general who gets away, and of enemies who keep a door shut or stand where a few more would lose the mission.</summary>
    const float Urgent = 4;

    /// <summary>Seconds to get ready to fire, and to change the weapon; metres that the aim moves in a second.</summary>
    const float GetsReady = 0.4f, ChangesWeapon = 0.5f, AimSpeed = 60;

    /// <summary>Factor for the present target: only a much better one replaces it.</summary>
    const float Loyalty = 1.5f;

    const float Careful = 0.8f;

    /// <summary>Metres from a friend within which footprints in the snow are followed.</summary>
    const float Alarming = 22;

    /// <summary>Percent of the noise meter that it keeps free.</summary>
    const float Spare = 4;

    /// <summary>Victims of an explosion that count. More aren't worth waiting for.</summary>
    const int Crowd = 4;

    /// <summary>Seconds until it looks for something better to do.</summary>
    float Rethinks => 0.3f / skill;

    Sighting? target;
    Gun? gun;

    void Choose(Vector3 aim)
    {
        var before = target;
        var most = 0f;
        (target, var with) = (null, gun);
        foreach (var enemy in eyes.Enemies)
        {
            if (!enemy.NeedsMore || enemy.Unit.Get<Shutter>() is { IsShut: true } || Time.Now - enemy.KnownSince < Quickest)
                continue;

            var worth = Importance(enemy) * (enemy == before ? Loyalty : 1);
            var way = GetsReady + Vector3.Distance(aim, enemy.Place) / AimSpeed;
            foreach (var one in guns)
                if (CanTake(one) && worth * Effect(one, enemy) / (way + (one == gun ? 0 : ChangesWeapon)) is var value && value > most)
                {
                    target = enemy;
                    with = one;
                    most = value;
                }
        }

        gun = with;
        if (target != before)
            reactsAt = Time.Now + Game.Current.Random.NextSingle() * Hesitates;
    }

    /// <summary>In the lesson about firing only the weapon in hand can be used.</summary>
    static bool CanTake(Gun one) => CanvasHUDMain.Instance is not { IsBare: true } || InHand == one.Weapon;

    /// <summary>Footprints that come near a friend. The unit that makes them becomes visible when the aim stays on it.</summary>
    Vector3? FindTracks()
    {
        foreach (var steps in eyes.Tracks)
            foreach (var friend in eyes.Friends)
                if (Vector3.Distance(steps, friend.Place) < Alarming)
                    return steps;

        return null;
    }

    float Importance(Sighting enemy)
    {
        if (orders.IsRace)
            return orders.Wants(enemy.Type) ? 1 : BesideGoal;

        var nearest = float.MaxValue;
        foreach (var friend in eyes.Friends)
            nearest = MathF.Min(nearest, Vector3.Distance(friend.Place, enemy.Place));

        foreach (var point in orders.Points)
            nearest = MathF.Min(nearest, Vector3.Distance(point, enemy.Place));

        if (nearest == float.MaxValue)
            nearest = 0;   // nobody is left to guard: all are alike

        var urgency = MathF.Max(enemy.Type == UnitType.VIP || orders.KeepsDoorShut(enemy.Place) || orders.HasCome(enemy) ? Urgent : 0, (Away + Touching) / (nearest + Touching));
        var isDangerous = enemy.Type is UnitType.SoldierRPG or UnitType.Heli or UnitType.VIP || (enemy.Type & UnitType.AnyAA) != 0;
        return urgency * (orders.Wants(enemy.Type) ? Wanted : 1) * (isDangerous ? Dangerous : 1);
    }

    /// <summary>True when the shot's noise would make the infected run. A cannon fires all the same, except while a herd passes.</summary>
    bool IsTooLoud(Gun with) => MissionManagerScript.Instance?.m_FrenzyModeController is { isActive: true } meter
        && (eyes.SeesSleepers || !with.IsCannon)
        && meter.CurrentMeterValue + with.Noise > meter.MeterMaxValue * (meter.GreenThresholdPercentage - Spare) / 100;

    /// <summary>How much a shot at this enemy does. Explosives near friends count as 0.</summary>
    float Effect(Gun with, Sighting enemy)
    {
        if (IsTooLoud(with))
            return 0;

        var effect = with.StrengthAgainst(enemy) * (with.IsReady ? 1 : 0.05f);
        foreach (var friend in eyes.Friends)
            if (Vector3.Distance(friend.Place, enemy.Place) < with.Radius + friend.Size)
                return with.IsCannon ? effect * Careful : 0;

        if (with.IsCannon)
            return effect;

        var victims = 0;
        foreach (var other in eyes.Enemies)
            if (Vector3.Distance(other.Place, enemy.Place) < with.Radius)
                victims++;

        return effect * Math.Min(victims, Crowd);
    }
}
