/*
 * Checks how weapons are put into a drone's five slots, both by default and for an event. The game
 * runs on small tables of its own, so the slot types and ratings that decide the results can be
 * read here. The tests unlock or equip weapons through PersistentDataManager, let it fill the
 * slots and compare all five.
 */
namespace Kestrova.Tests;

public sealed class LoadoutTests : IDisposable
{
    /// <summary>
    /// Slots 0 and 1 take cannons, slot 2 a rocket, slot 3 any weapon, and slot 4 is locked. Only
    /// two cannons have a rating, K4C2 with 2 and K4C3 with 4, so the expected order follows from
    /// these numbers.
    /// </summary>
    readonly CustomDataGame customGame = new(new()
    {
        ["rudid"] = """[{ "pk": "DZ1", "attributes": [], "minTier": 1, "maxTier": 2 }]""",
        ["droneloadoutupgrade"] = """
            [{ "pk": "0", "owner": "DZ1", "level": 0, "weapon_slot_0": "Cannon", "weapon_slot_1": "Cannon",
               "weapon_slot_2": "Rocket", "weapon_slot_3": "Any", "weapon_slot_4": "Locked" }]
            """,
        ["weapons"] = $"[{CreateWeaponRow("Cannon_K4C1")}, {CreateWeaponRow("Cannon_K4C2")}, {CreateWeaponRow("Cannon_K4C3")}, {CreateWeaponRow("Rocket_K4R1")}]",
        ["WeaponLevelPrice"] = $"[{CreateRatingRow("Cannon_K4C2", 2)}, {CreateRatingRow("Cannon_K4C3", 4)}]",
    });

    /// <summary>
    /// The type is the part of the key before the underscore: "Rocket_K4R1" gives "Rocket".
    /// </summary>
    static string CreateWeaponRow(string key) =>
        $$"""{ "pk": "{{key}}", "type": "{{key.Split('_')[0]}}", "attributes": [], "minTier": 2, "maxTier": 3 }""";

    static string CreateRatingRow(string owner, int rating) =>
        $$"""{ "pk": "{{owner}}", "owner": "{{owner}}", "level": 0, "Rating": "{{rating}}" }""";

    /// <summary>
    /// Field initializers run before the constructor, so the custom tables are in place when the
    /// player is loaded.
    /// </summary>
    public LoadoutTests() => PersistentDataManager.LoadPlayerData("", "");

    public void Dispose() => customGame.Dispose();

    static WeaponType[] Slots => [.. Enumerable.Range(0, 5).Select(slot => PersistentDataManager.GetWeaponInSlot("DZ1", slot))];

    [Fact]
    public void Empty_slots_get_the_best_weapon_that_fits()
    {
        PersistentDataManager.UnlockWeapon("Cannon_K4C2", saveImmediate: false, _isRestore: false);
        // Filling the slots must not move the player's selection. The last assertion of the test
        // checks that it is still 3.
        PersistentDataManager.SetSelectedSlot(3);
        PersistentDataManager.SetDefaultLoadout(StaticDataFinder.GetRudid("DZ1")!);
        Assert.Equal([WeaponType.Cannon_K4C1, WeaponType.Cannon_K4C2, WeaponType.None, WeaponType.None, WeaponType.None], Slots);

        PersistentDataManager.UnlockWeapon("Cannon_K4C3", saveImmediate: false, _isRestore: false);
        // Both cannon slots are emptied, so that the best weapon has to be chosen anew. K4C3 with
        // its rating of 4 goes first and K4C2 with 2 second.
        PersistentDataManager.EquipWeapon("DZ1", WeaponType.None, 0);
        PersistentDataManager.EquipWeapon("DZ1", WeaponType.None, 1);
        PersistentDataManager.SetDefaultLoadout(StaticDataFinder.GetRudid("DZ1")!);
        Assert.Equal([WeaponType.Cannon_K4C3, WeaponType.Cannon_K4C2], Slots[..2]);
        Assert.Equal(3, PersistentDataManager.GetSelectedSlot());
    }

    [Fact]
    public void An_events_weapons_push_others_into_the_free_slot()
    {
        PersistentDataManager.gameMode = GameMode.LEMode;
        PersistentDataManager.SetEventRudidData("DZ1");
        // The slots are fetched once, and both assertions look at this same object. The calls
        // below therefore have to change it in place.
        var slots = PersistentDataManager.playerData!.EventSelectedRudid!.GetLoadOut(GameMode.LEMode);
        // The rocket goes to slot 2 and K4C2 to slot 0, while the player's K4C1 ends up in slot 3,
        // which takes any weapon.
        PersistentDataManager.SetEventWeaponSlotType([WeaponType.Rocket_K4R1, WeaponType.Cannon_K4C2]);   // puts both weapons into the slots
        Assert.Equal([WeaponType.Cannon_K4C2, WeaponType.None, WeaponType.Rocket_K4R1, WeaponType.Cannon_K4C1, WeaponType.None], slots);
        PersistentDataManager.EventEquipWeapon([WeaponType.Rocket_K4R1]);   // takes off all other weapons
        Assert.Equal([WeaponType.None, WeaponType.None, WeaponType.Rocket_K4R1, WeaponType.None, WeaponType.None], slots);
    }
}
