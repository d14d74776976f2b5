namespace Kestrova;

[Templates]
partial class UIUnitIdentScript
{
    public static readonly Template Template = new("HUD/UnitMark", o =>
    {
        var it = o.Add<UIUnitIdentScript>();
        it.group = o.Add<CanvasGroup>(g => g.Alpha = 0);
        it.mark = o.Add<SideMark>();
        o.Add<ParentToHudScript>(p => p.type = ParentToHudScript.eHUDParentType.UNIT);
    });
}
