namespace Kestrova.World;

/// <summary>What the thermal view sees of a unit: full warmth while it lives, then it slowly cools.</summary>
public sealed class Warmth : Component
{
    const float CooledHeat = 0.55f;
    const float SnowHeat = -0.2f;
    const float HalfLife = 12;
    const float CoolInterval = 0.5f;

    Model[] models = [];
    float warmth;

    public float AliveHeat = 1;

    protected override void OnCreated() => models = [.. Owner.GetAllBelow<Model>(inactiveToo: true)];

    protected override void OnEnabled()
    {
        CancelCalls();
        Show(AliveHeat);
    }

    [Message] void OnUnitDeath() => Every(CoolInterval, Cool);

    void Cool() => Show(CooledHeat + (warmth - CooledHeat) * MathF.Pow(0.5f, CoolInterval / HalfLife));

    /// <summary>Makes a unit whose engine is off as cold as the snow, or warm again.</summary>
    public void SetCold(bool isCold) => Show(isCold ? SnowHeat : AliveHeat);

    void Show(float heat)
    {
        warmth = heat;
        foreach (var model in models)
            model.Heat = heat;
    }
}
