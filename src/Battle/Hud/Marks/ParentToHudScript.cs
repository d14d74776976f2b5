namespace Kestrova;

/// <summary>Moves what belongs to a unit or a weapon to its layer of the HUD.</summary>
public sealed class ParentToHudScript : Component
{
    public enum eHUDParentType { NONE, RETICULE, UNIT, MAX }

    public eHUDParentType type;

    protected override void OnPhysicsStep()
    {
        On = false;
        if (MissionManagerScript.GetMissionState() >= MissionState.Completed || CanvasHUDMain.Instance is not { } hud)
            return;

        var layer = type switch
        {
            eHUDParentType.RETICULE => hud.reticleBase,
            eHUDParentType.UNIT => hud.unitBase,
            _ => null,
        };
        if (layer is null)
            return;

        Owner.SetParent(layer, keepPlace: false);
        Owner.LocalPosition = default;
        Owner.LocalRotation = Quaternion.Identity;
        Owner.LocalScale = Vector3.One;
    }
}
