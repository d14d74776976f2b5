namespace Kestrova;

/// Whom it shoots at, and with what.
public sealed partial class AutoPlayer
{
    /// How much more it wants those whom the mission is about, and those whose rockets and shells hurt most.
    const float Wanted = 3, Dangerous = 2;

    /// How much it wants anybody else in a race against others.
    const float BesideGoal = 0.2f;

    /// Enemies are the more urgent the nearer they are to what it guards. So many metres away they are as urgent as others.
    const float Away = 25, Touching = 5;

    /// As urgent as a general who gets away, those who keep a door shut, or stand where too many would end the mission.
    const float Urgent = 4;

    /// Seconds until it fires at all, and until it has changed its weapon; metres that its aim goes in a second.
    const float GetsReady = 0.4f, ChangesWeapon = 0.5f, AimSpeed = 60;

    /// It goes on with what it has begun unless something is so much better.
    const float Loyalty = 1.5f;

    const float Careful = 0.8f;

    /// Metres between steps in the snow and a friend.
    const float Alarming = 22;

    /// Percent of the noise meter that it leaves.
    const float Spare = 4;

    /// More than these aren't worth waiting for.
    const int Crowd = 4;

    /// Seconds until it looks for something better to do.
    float Rethinks => 0.3f / skill;

    Sighting? target;
    Gun? gun;

    void Choose(Vector3 aim)
    {
        var (before, most) = (target, 0f);
        (target, var with) = (null, gun);
        foreach (var enemy in eyes.Enemies)
        {
            if (!enemy.NeedsMore || enemy.Unit.Get<Shutter>() is { IsShut: true } || Time.Now - enemy.KnownSince < Quickest)
                continue;
            var worth = Importance(enemy) * (enemy == before ? Loyalty : 1);
            var way = GetsReady + Vector3.Distance(aim, enemy.Place) / AimSpeed;
            foreach (var one in guns)
                if (CanTake(one) && worth * Effect(one, enemy) / (way + (one == gun ? 0 : ChangesWeapon)) is var value && value > most)
                    (target, with, most) = (enemy, one, value);
        }
        gun = with;
        if (target != before)
            reactsAt = Time.Now + Game.Current.Random.NextSingle() * Hesitates;
    }

    /// Who learns to fire has no other weapon than the one in his hands.
    static bool CanTake(Gun one) => CanvasHUDMain.Instance is not { IsBare: true } || InHand == one.Weapon;

    /// Those that come near a friend. Whoever makes them shows himself when the ring stays on him.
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

    /// Where noise is heard it stays quiet enough for nobody to run, and fires a cannon all the same, but for while a herd passes.
    bool IsTooLoud(Gun with) => MissionManagerScript.Instance?.m_FrenzyModeController is { isActive: true } meter
        && (eyes.SeesSleepers || !with.IsCannon)
        && meter.CurrentMeterValue + with.Noise > meter.MeterMaxValue * (meter.GreenThresholdPercentage - Spare) / 100;

    /// How much a shot does there. Near friends it uses nothing that explodes.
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
