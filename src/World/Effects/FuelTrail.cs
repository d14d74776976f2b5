namespace Kestrova.World;

/// <summary>Fuel that has run out along a road. Lit at the beginning of its way, it burns on to the end, under vehicles that still drive there.</summary>
public sealed class FuelTrail : Component
{
    const float
        Apart = 5,     // metres from one fire to the next
        Speed = 19,    // metres a second
        Catches = 6;   // metres around a fire in which vehicles and people catch it

    static readonly uint enemies = Layers.Mask("TeamEnemy");

    public List<SceneObject> Way = [];

    [Message] public void Light() => StartTask(Burn());

    Steps Burn()
    {
        for (var leg = 1; leg < Way.Count; leg++)
        {
            var from = Way[leg - 1].Position;
            var way = Way[leg].Position - Way[leg - 1].Position;
            for (var gone = 0f; gone < way.Length(); gone += Apart)
            {
                Catch(from + way * (gone / way.Length()));
                yield return Seconds(Apart / Speed);
            }
        }
    }

    void Catch(Vector3 at)
    {
        var chance = Game.Current.Random;
        var place = Game.Current.Drawing.Ground?.On(at.X, at.Z + chance.NextSingle() * 3 - 1.5f) ?? at;
        new SceneObject("Fire") { Position = place }
            .Add<Fire>(fire => { fire.Size = 1.2f + chance.NextSingle(); fire.Smoke = 0.25f; fire.Seed = chance.Next(); });
        Game.Current.Drawing.Ground?.Stain(new(place.X, place.Z, 4, 3), 0x14110e, 0.7f);
        foreach (var hit in Physics.Overlap(place, Catches, enemies))
            hit.Object.Send("OnBuildingCollapse", Owner);
    }
}
