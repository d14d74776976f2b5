namespace Kestrova.World;

/// People light one torch after the other, along a row.
public sealed class Torches : Component
{
    /// Seconds from one to the next, and metres above the ground.
    const float Next = .45f, High = 1.3f;

    public List<SceneObject> Row = [];

    [Message] public void Light()
    {
        PlayerRudidControllerScript.LeaveThermalView();
        StartTask(LightAll());
    }

    Steps LightAll()
    {
        foreach (var (i, place) in Row.Index())
        {
            new SceneObject("Torch") { Position = place.Position + new Vector3(0, High, 0) }
                .Add<Fire>(fire => (fire.Size, fire.Smoke, fire.Seed) = (.42f, .15f, i));
            yield return Seconds(Next);
        }
    }
}
