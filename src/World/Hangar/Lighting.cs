namespace Kestrova.World;

/// <summary>Lights the hangar while it is shown.</summary>
sealed class Lighting : Component
{
    Atmosphere? before;

    protected override void OnEnabled()
    {
        before = Game.Current.Drawing.Atmosphere;
        Game.Current.Drawing.Atmosphere = HangarStage.Light;
    }

    protected override void OnDisabled() => Game.Current.Drawing.Atmosphere = before!;
}
