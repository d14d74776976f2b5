namespace Kestrova.World;

/// <summary>Lights the hangar while it is shown.</summary>
sealed class Lighting : Component
{
    Atmosphere? previousAtmosphere;

    protected override void OnEnabled()
    {
        previousAtmosphere = Game.Current.Drawing.Atmosphere;
        Game.Current.Drawing.Atmosphere = HangarStage.Light;
    }

    protected override void OnDisabled() => Game.Current.Drawing.Atmosphere = previousAtmosphere!;
}
