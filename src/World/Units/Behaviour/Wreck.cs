namespace Kestrova.World;

/// <summary>What is left of a vehicle: burnt, tilted and on fire for a while. It has the look of what it was.</summary>
public sealed class Wreck : Component
{
    const float BurningHeat = 1.3f;
    const float CooledHeat = 0.5f;

    Fire? fire;

    /// <summary>Size of the fire; 0 for old wrecks that lie about.</summary>
    public float FireSize = 1;

    /// <summary>Seconds until the fire goes out.</summary>
    public float BurnDuration = 25;

    /// <summary>Seconds that it burnt before it came into sight.</summary>
    public float SecondsAlreadyBurning;

    protected override void OnEnabled()
    {
        var random = Game.Current.Random;
        Owner.Rotation *= Turn.Euler(random.NextSingle() * 6 - 3, 0, (random.Next(2) * 2 - 1) * (5 + random.NextSingle() * 2));
        foreach (var model in Owner.GetAllBelow<Model>(inactiveToo: true))
        {
            model.Burnt = 1;
            model.Heat = FireSize > 0 ? BurningHeat : CooledHeat;
            model.Moves = false;
        }

        foreach (var spin in Owner.GetAllBelow<Spin>(inactiveToo: true))
            spin.On = false;

        if (FireSize <= 0)
            return;

        fire ??= Owner.Child("Fire", new(0, 0.6f, 0)).Add<Fire>(f =>
        {
            f.Size = FireSize;
            f.PrewarmSeconds = SecondsAlreadyBurning;
            f.Seed = random.Next();
        });
        fire.Play();
        Owner.Send("OnUnitDeath");   // lets its Warmth cool
        After(BurnDuration, BurnOut);
    }

    void BurnOut() => fire!.Stop();
}
