/*
 * Builds the object that carries a unit's mark; its group starts at opacity 0, so OnAfterFrame
 * fades it in.
 */
namespace Kestrova;

[InitializedAtStart]
partial class UIUnitIdentScript
{
    public static readonly Template Template = new("HUD/UnitMark", o =>
    {
        var marker = o.Add<UIUnitIdentScript>();
        marker.group = o.Add<CanvasGroup>(g => g.Alpha = 0);
        marker.mark = o.Add<UnitMark>();
        o.Add<ParentToHudScript>(p => p.type = ParentToHudScript.eHUDParentType.UNIT);
    });
}
