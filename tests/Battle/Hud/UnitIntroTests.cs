/*
 * Checks how the controller of unit introductions picks a kind for a mission from custom game
 * data, and which picture it falls back to.
 */
namespace Kestrova.Tests;

public sealed class UnitIntroTests
{
    [Fact]
    public void The_first_kind_that_a_mission_introduces_is_shown_even_without_its_picture()
    {
        // The null entry, the null mission list and the record without known fields must not stop
        // the search for the usable entries.
        using var customGame = new CustomDataGame(new()
        {
            ["unitintro"] = $$"""
                { "GameUnitIntroList": [
                    null, { "m_MissionList": null },
                    { "PK": {{(int)ZombieType.SPRINTER}}, "smallSpriteName": "lost",
                      "m_MissionList": [{{(int)Mission.Challenge_T1_C6}}, {{(int)Mission.Challenge_T1_C7}}] },
                    { "PK": {{(int)ZombieType.SURVIVORS}}, "m_MissionList": [{{(int)Mission.Challenge_T1_C7}}, {{(int)Mission.Story_T1_M1}}] },
                    { "unknown": 1 }
                ] }
                """,
        });
        // "lost" has no picture, so GetImage must find this one under the placeholder path.
        _ = new PictureRecipe(GameUnitIntroController.PlaceholderPath, 1, 1, _ => { });
        ZombieType? GetIntroducedUnit(Mission mission) => GameUnitIntroController.Instance.GetDataForMission(mission)?.PK;

        // Both kinds list Challenge_T1_C7, and the earlier entry wins.
        Assert.Equal(ZombieType.SPRINTER, GetIntroducedUnit(Mission.Challenge_T1_C7));
        Assert.Equal(ZombieType.SURVIVORS, GetIntroducedUnit(Mission.Story_T1_M1));
        Assert.Null(GetIntroducedUnit(Mission.Challenge_T1_C1));
        var introduction = GameUnitIntroController.Instance.GetDataForMission(Mission.Challenge_T1_C6)!;
        Assert.Equal(GameUnitIntroController.PlaceholderPath, GameUnitIntroController.GetImage(introduction)!.Name);
    }
}
