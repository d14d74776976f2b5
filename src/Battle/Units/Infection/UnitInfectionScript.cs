namespace Kestrova;

/// <summary>Turns a unit that the infected have bitten: it falls, and one of them rises in its place.</summary>
public sealed class UnitInfectionScript : Component
{
    const float TurningDuration = 2.25f;
    const float RisingDuration = 3;

    /// <summary>Percent of its health that bites must cost to infect the unit.</summary>
    public float infectionDamage = 50;

    /// <summary>Seconds until an infected unit turns; below 0 the unit never gets infected.</summary>
    public float infectionTime = 10;

    /// <summary>Percent of infected units that turn at once when somebody other than the infected kills them.</summary>
    public float infectionDeathChance;

    /// <summary>The infected that rises in the unit's place.</summary>
    public Template? infectionTemplate;

    float damageTotal;
    float _timer;

    public bool Infected { get; private set; }
    public eInfectedState State { get; private set; }

    /// <summary>The unit is infected, but hasn't begun to turn.</summary>
    public bool InfectionValid => Infected && State is eInfectedState.NONE or eInfectedState.INFECTED;

    /// <summary>Heals the unit, which may come back from the pool.</summary>
    protected override void OnEnabled()
    {
        damageTotal = 0;
        Infected = false;
        State = eInfectedState.NONE;
    }

    [Message] void OnTakeDamageInfected(float healthPercent) => AddDamage(healthPercent);

    public void AddDamage(float healthPercent)
    {
        if (Infected || infectionTime < 0)
            return;

        damageTotal += healthPercent;
        if (damageTotal < infectionDamage)
            return;

        Infected = true;
        SetState(eInfectedState.INFECTED, infectionTime);
    }

    void SetState(eInfectedState state, float seconds = 0)
    {
        State = state;
        _timer = seconds;
        Send("OnUnitInfected", state);
    }

    protected override void OnFrame()
    {
        if (State == eInfectedState.NONE || MissionManagerScript.GetMissionState() != MissionState.InProgress)
            return;

        _timer -= Time.Delta;
        if (_timer > 0)
            return;

        switch (State)
        {
            case eInfectedState.INFECTED:
                AttemptInfection();
                break;
            case eInfectedState.TRANSITION:
                InitCompleteInfection();
                break;
            default:
                ResetInfection();
                break;
        }
    }

    /// <summary>Lets the unit begin to turn if it is infected already; infects nobody.</summary>
    public void AttemptInfection()
    {
        if (Infected)
            SetState(eInfectedState.TRANSITION, TurningDuration);
    }

    /// <summary>Decides whether an infected unit that has lost its health turns: always if other infected have killed it, otherwise by chance.</summary>
    public void AttemptInfectionDeath(bool isZombie)
    {
        if (isZombie || Game.Current.Random.NextSingle() * 100 < infectionDeathChance)
            AttemptInfection();
    }

    /// <summary>Kills the unit at the end of its turning, and puts one of the infected in its place.</summary>
    public void InitCompleteInfection()
    {
        Send("OnSuicideInfected");
        CompleteInfection();
    }

    /// <summary>Puts one of the infected in the place of the unit, which has died.</summary>
    public void CompleteInfection()
    {
        if (!Infected)
            return;

        Infected = false;
        State = eInfectedState.NONE;
        if (PoolManagerScript.FindPooledObject(infectionTemplate, Position, Rotation, (int)LayerType.Zombie) is not { } risen)
            return;

        risen.Get<AgentPathFollowScript>()?.OnInitForPathing();
        risen.Get<UnitInfectionScript>()?.InitResetInfection();
    }

    /// <summary>Lets a unit rise that has come in the place of a dead one.</summary>
    public void InitResetInfection() => SetState(eInfectedState.COMPLETE, RisingDuration);

    /// <summary>Ends the rising: the unit can walk and fight.</summary>
    public void ResetInfection() => SetState(eInfectedState.NONE);
}
