namespace Kestrova;

/// <summary>Chooses the target and the weapon.</summary>
public sealed partial class AutoPlayer
{
    /// <summary>Factor for enemies whom the mission is about.</summary>
    const float WantedFactor = 3;

    /// <summary>Factor for enemies whose rockets and shells hurt most.</summary>
    const float DangerFactor = 2;

    /// <summary>Worth of enemies whom the challenge of a match doesn't ask for. The others have 1.</summary>
    const float OtherEnemyWorth = 0.2f;

    /// <summary>Metres from what the player guards at which an enemy's urgency is 1. Nearer enemies are more urgent.</summary>
    const float GuardDistance = 25;

    /// <summary>Metres added to each distance, which limits the urgency of an enemy who has arrived.</summary>
    const float TouchDistance = 5;

    /// <summary>Least urgency of a general who gets away, and of enemies who keep a door shut or stand where a few more would lose the mission.</summary>
    const float MinUrgency = 4;

    /// <summary>Seconds to get ready to fire.</summary>
    const float ReadyTime = 0.4f;

    const float WeaponChangeTime = 0.5f;

    /// <summary>Metres a second.</summary>
    const float AimSpeed = 60;

    /// <summary>Factor for the present target: only a much better one replaces it.</summary>
    const float CurrentTargetFactor = 1.5f;

    const float NearFriendFactor = 0.8f;

    /// <summary>Factor for weapons that can't fire yet.</summary>
    const float NotReadyFactor = 0.05f;

    /// <summary>Metres from a friend within which footprints in the snow are followed.</summary>
    const float TrackAlertDistance = 22;

    /// <summary>Percent of the noise meter that shots leave free.</summary>
    const float NoiseReserve = 4;

    /// <summary>Victims of an explosion that count. More aren't worth waiting for.</summary>
    const int MaxVictims = 4;

    /// <summary>Seconds between two choices of target and weapon.</summary>
    float ChoiceInterval => 0.3f / skill;

    Sighting? target;
    Gun? gun;

    void Choose(Vector3 aim)
    {
        var before = target;
        var bestGun = gun;
        var bestValue = 0f;
        target = null;
        foreach (var enemy in vision.Enemies)
        {
            if (!enemy.NeedsMoreShots || enemy.Unit.Get<BunkerShutter>() is { IsShut: true } || Time.Now - enemy.KnownSince < MinReactionTime)
                continue;

            var worth = GetImportance(enemy) * (enemy == before ? CurrentTargetFactor : 1);
            var aimTime = ReadyTime + Vector3.Distance(aim, enemy.Position) / AimSpeed;
            foreach (var candidate in guns)
            {
                if (!CanUse(candidate))
                    continue;

                var changeTime = candidate == gun ? 0 : WeaponChangeTime;
                var value = worth * EstimateEffect(candidate, enemy) / (aimTime + changeTime);
                if (value <= bestValue)
                    continue;

                target = enemy;
                bestGun = candidate;
                bestValue = value;
            }
        }

        gun = bestGun;
        if (target != before)
            hesitationEndTime = Time.Now + Game.Current.Random.NextSingle() * MaxHesitation;
    }

    /// <summary>In the lesson about firing only the weapon in hand can be used.</summary>
    static bool CanUse(Gun candidate) => CanvasHUDMain.Instance is not { IsLimitedToFiring: true } || CurrentWeapon == candidate.Weapon;

    /// <summary>Footprints that come near a friend. The unit that makes them becomes visible when the aim stays on it.</summary>
    Vector3? FindTracks()
    {
        foreach (var footprint in vision.Tracks)
            foreach (var friend in vision.Friends)
                if (Vector3.Distance(footprint, friend.Position) < TrackAlertDistance)
                    return footprint;

        return null;
    }

    float GetImportance(Sighting enemy)
    {
        if (briefing.IsMatch)
            return briefing.IsWanted(enemy.Type) ? 1 : OtherEnemyWorth;

        var nearest = float.MaxValue;
        foreach (var friend in vision.Friends)
            nearest = MathF.Min(nearest, Vector3.Distance(friend.Position, enemy.Position));

        foreach (var point in briefing.Points)
            nearest = MathF.Min(nearest, Vector3.Distance(point, enemy.Position));

        if (nearest == float.MaxValue)
            nearest = 0;   // nobody is left to guard: all are alike

        var urgency = (GuardDistance + TouchDistance) / (nearest + TouchDistance);
        if (enemy.Type == UnitType.VIP || briefing.KeepsDoorShut(enemy.Position) || briefing.HasArrived(enemy))
            urgency = MathF.Max(urgency, MinUrgency);

        var isDangerous = enemy.Type is UnitType.SoldierRPG or UnitType.Heli or UnitType.VIP || (enemy.Type & UnitType.AnyAA) != 0;
        return urgency * (briefing.IsWanted(enemy.Type) ? WantedFactor : 1) * (isDangerous ? DangerFactor : 1);
    }

    /// <summary>True when the shot's noise would make the infected run. A cannon fires all the same, unless sleepwalkers are in sight.</summary>
    bool IsTooLoud(Gun candidate)
    {
        if (candidate.IsCannon && !vision.SeesSleepers)
            return false;

        return MissionManagerScript.Instance?.m_FrenzyModeController is { isActive: true } meter
            && meter.CurrentMeterValue + candidate.Noise > meter.MeterMaxValue * (meter.GreenThresholdPercentage - NoiseReserve) / 100;
    }

    /// <summary>How much a shot at this enemy does. Explosives near friends count as 0.</summary>
    float EstimateEffect(Gun candidate, Sighting enemy)
    {
        if (IsTooLoud(candidate))
            return 0;

        var effect = candidate.StrengthAgainst(enemy) * (candidate.IsLoadedAndCool ? 1 : NotReadyFactor);
        foreach (var friend in vision.Friends)
            if (Vector3.Distance(friend.Position, enemy.Position) < candidate.Radius + friend.Size)
                return candidate.IsCannon ? effect * NearFriendFactor : 0;

        if (candidate.IsCannon)
            return effect;

        var victims = 0;
        foreach (var other in vision.Enemies)
            if (Vector3.Distance(other.Position, enemy.Position) < candidate.Radius)
                victims++;

        return effect * Math.Min(victims, MaxVictims);
    }
}
