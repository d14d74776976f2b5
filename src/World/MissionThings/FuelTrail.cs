namespace Kestrova.World;

/// <summary>Fuel spilt along a road. Once it is lit, the fire runs from the first point to the last, under vehicles that still drive there.</summary>
public sealed class FuelTrail : Component
{
    /// <summary>Metres from one fire to the next.</summary>
    const float FireSpacing = 5;

    /// <summary>Metres a second.</summary>
    const float Speed = 19;

    /// <summary>Metres around a fire in which vehicles and people catch it.</summary>
    const float CatchRadius = 6;

    static readonly uint enemyLayers = Layers.Mask("TeamEnemy");

    public List<SceneObject> Way = [];

    [Message] public void Light() => StartTask(Burn());

    Steps Burn()
    {
        for (var leg = 1; leg < Way.Count; leg++)
        {
            var from = Way[leg - 1].Position;
            var toNext = Way[leg].Position - Way[leg - 1].Position;
            for (var distance = 0f; distance < toNext.Length(); distance += FireSpacing)
            {
                IgniteAt(from + toNext * (distance / toNext.Length()));
                yield return Seconds(FireSpacing / Speed);
            }
        }
    }

    void IgniteAt(Vector3 position)
    {
        var random = Game.Current.Random;
        var firePosition = Game.Current.Drawing.Ground?.PointAt(position.X, position.Z + random.NextSingle() * 3 - 1.5f) ?? position;
        new SceneObject("Fire") { Position = firePosition }
            .Add<Fire>(fire =>
            {
                fire.Size = 1.2f + random.NextSingle();
                fire.Smoke = 0.25f;
                fire.Seed = random.Next();
            });
        Game.Current.Drawing.Ground?.Stain(new(firePosition.X, firePosition.Z, 4, 3), 0x14110e, 0.7f);
        foreach (var hit in Physics.Overlap(firePosition, CatchRadius, enemyLayers))
            hit.Object.KillBy(Owner);
    }
}
