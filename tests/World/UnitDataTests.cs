namespace World.Tests;

public sealed class UnitDataTests
{
    [Fact]
    public void Misspelt_names_in_the_tables_of_weapons_are_logged()
    {
        var data = Directory.CreateTempSubdirectory();
        void Write(string table, string rows) => File.WriteAllText(Path.Combine(data.FullName, table + ".json"), rows);
        Write("units", """{ "Rifleman": { "type": "SoldierMG", "weapon": "Rifel" } }""");
        Write("unitWeapons", """{ "Rifel": { "sound": "rilfe_far" } }""");
        Write("droneWeapons", """{ "Rocket_K4R1": { "shot": "Rocket", "sound": "rokcet", "boom": "bom" } }""");

        GameAssemblies.RegisterTemplates();
        using var game = new Game(folders: GameFolders.CreateTemporary() with { Data = data.FullName });
        var faults = new List<string>();
        game.Log.Written += (_, text) => faults.Add(text);
        foreach (var template in new[] { "Units/Rifleman", "Weapons/PlayerWeapon_Rocket_K4R1", "Shots/Rocket_K4R1" })
            Resources.Template(template)!.New();

        Assert.All(["'Rifel'", "'rilfe_far'", "'rokcet'", "'bom'"], name => Assert.Contains(faults, fault => fault.Contains(name)));
        data.Delete(recursive: true);
    }
}
