namespace Kestrova.World;

/// <summary>People light one torch after the other, along a row.</summary>
public sealed class Torches : Component
{
    /// <summary>Seconds from one to the next.</summary>
    const float FlameInterval = 0.45f;

    /// <summary>Metres above the ground.</summary>
    const float FlameHeight = 1.3f;

    public List<SceneObject> Row = [];

    [Message] public void Light()
    {
        PlayerRudidControllerScript.LeaveThermalView();
        StartTask(LightAll());
    }

    Steps LightAll()
    {
        foreach (var (i, post) in Row.Index())
        {
            new SceneObject("Torch") { Position = post.Position + new Vector3(0, FlameHeight, 0) }
                .Add<Fire>(fire =>
                {
                    fire.Size = 0.42f;
                    fire.Smoke = 0.15f;
                    fire.Seed = i;
                });
            yield return Seconds(FlameInterval);
        }
    }
}
