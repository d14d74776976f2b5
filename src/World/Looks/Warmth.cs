namespace Kestrova.World;

/// <summary>What the thermal view sees of a unit: full warmth while it lives, then it slowly cools.</summary>
public sealed class Warmth : Component
{
    const float Cold = 0.55f;
    const float Snow = -0.2f;
    const float SecondsToHalf = 12;
    const float Step = 0.5f;

    Model[] models = [];
    float warmth;

    public float Alive = 1;

    protected override void OnCreated() => models = [.. Owner.GetAllBelow<Model>(inactiveToo: true)];

    protected override void OnEnabled()
    {
        CancelCalls();
        Show(Alive);
    }

    [Message] void OnUnitDeath() => Every(Step, nameof(Cool));

    void Cool() => Show(Cold + (warmth - Cold) * MathF.Pow(0.5f, Step / SecondsToHalf));

    /// <summary>With the engine off it is as cold as the snow.</summary>
    public void Rest(bool on) => Show(on ? Snow : Alive);

    void Show(float heat)
    {
        warmth = heat;
        foreach (var model in models)
            model.Heat = heat;
    }
}
