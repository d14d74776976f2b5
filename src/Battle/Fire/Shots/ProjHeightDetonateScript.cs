/*
 * Casts a ray straight down every quarter second while enabled, and sends OnDetonate to its own
 * object when a floor layer lies within m_MinHeight.
 */
namespace Kestrova;

/// <summary>Blows a shot up a little above whatever is below it.</summary>
public sealed class ProjHeightDetonateScript : Component
{
    const float CheckInterval = 0.25f;

    static readonly uint floorLayers = Layers.Mask("Default", "Ground", "Building");

    public float m_MinHeight = 25;

    protected override void OnEnabled() => Every(CheckInterval, HeightCheck);
    protected override void OnDisabled() => CancelCalls();

    void HeightCheck()
    {
        // Whatever shares the shot's name doesn't count as floor.
        if (Physics.Raycast(Position, -Vector3.UnitY, out var hit, m_MinHeight, floorLayers) && hit.Object.Name != Owner.Name)
            Send("OnDetonate");
    }
}
