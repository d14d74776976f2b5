namespace Kestrova.World;

/// <summary>
/// Two marines who look out of a bell tower: from between its bells, or from the breach once its top has gone. They fall with
/// the tower.
/// </summary>
public sealed class Spotters : Component
{
    /// <summary>Metres from the middle of the tower's foot: between the bells, and in the breach.</summary>
    static readonly Vector3[][] places =
    [
        [new(2, 11.56f, 0.3f), new(-2, 11.56f, -0.3f)],
        [new(-1.1f, 7.94f, 0.3f), new(0.7f, 7.94f, -0.9f)],
    ];

    protected override void OnStarted()
    {
        if (Scene.GetAll<DestructibleBuildingScript>().MinBy(building => Vector3.Distance(building.Position, Position)) is not { } tower)
            return;

        foreach (var (stage, positions) in tower.DamageStages.Zip(places))
            foreach (var position in positions)
                stage.Child("Spotter", position, spotter =>
                {
                    spotter.AddModel("Marine");
                    spotter.Get<Animator>()!.InitialClip = Clips.Kneel;
                    spotter.LocalRotation = Turn.Towards(position with { Y = 0 }, Quaternion.Identity);
                });
    }
}
