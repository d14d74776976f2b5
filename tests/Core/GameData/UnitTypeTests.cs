/*
 * Checks how a name in data is matched against the unit type of a scene object, as one kind of
 * unit or as a group of kinds. The second test ties the table of unit name prefixes to the list of
 * statistics.
 */
namespace Kestrova.Tests;

public class UnitTypeTests
{
    [Theory]
    [InlineData(UnitType.Tank, "AnyVehicle", true)]
    [InlineData(UnitType.SoldierMG, "AnyVehicle", false)]
    [InlineData(UnitType.SoldierMG, "SoldierMG", true)]
    [InlineData(UnitType.Satellite_Radar_Jammer, "Any", false)]
    [InlineData(UnitType.None, "Tank", true)]   // an object without a type is in every group
    [InlineData(UnitType.None, "null", false)]
    [InlineData(UnitType.Tank, "Tonk", false)]
    public void Data_names_kinds_of_units_and_groups_of_them(UnitType unit, string name, bool isMeant)
    {
        using var game = new Game();
        var tag = new SceneObject("unit").Add<TypeInfoScript>(t => t.m_UnitType = unit);
        Assert.Equal(isMeant, TypeInfoScript.CompareType(tag, name));
    }

    [Fact]
    public void Every_statistic_of_a_kind_of_unit_exists()
    {
        // A prefix that begins no statistic fails here, so a new kind needs its statistics and a
        // new count below.
        foreach (var prefix in TypeInfoScript.m_UnitNameDict.Values)
            Assert.Contains(StatsKey.Names, stat => stat.StartsWith(prefix));

        Assert.Equal(45, TypeInfoScript.m_UnitNameDict.Count);
    }
}
