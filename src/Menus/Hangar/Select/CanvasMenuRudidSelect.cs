namespace Kestrova;

/// <summary>A plain view of a drone and its numbers, for those who tune them.</summary>
public sealed class CanvasMenuRudidSelect : CanvasMenuSelect
{
    protected override Key ReloadModelKey => Key.S;
    protected override string ModelName => "DZ3";

    protected override void Load(string name)
    {
        RudidWeaponManager.OnSetUnitEvent.Raise(ModelType.Zuvez, name);   // shows its model
        if (StaticDataFinder.GetRudid(name) is { } drone)
            MessageManagerScript.OnRudidSelectionSwitch(drone.droenPkAsEnum, drone);
    }
}
