/*
 * Checks that loading a named light darkens the sky but keeps sun, exposure and palette, while an
 * unknown name changes nothing.
 */
namespace Kestrova.Tests;

public class LightTests
{
    [Fact]
    public void A_mission_changes_the_light_of_its_place_where_its_file_says_so()
    {
        using var game = new Game();
        var before = game.Drawing.Atmosphere;
        LoadLightmap.Load("none");
        Assert.Same(before, game.Drawing.Atmosphere);
        LoadLightmap.Load("FullMoon");
        // Read again from the game, since the value in before still has to describe the old light.
        var atmosphere = game.Drawing.Atmosphere;
        Assert.InRange(atmosphere.SkyColour.Length(), 0.01, before.SkyColour.Length() / 4);
        Assert.Equal(before.ToSun, atmosphere.ToSun);
        Assert.Equal(before.Exposure, atmosphere.Exposure);
        Assert.Equal(before.Palette[3], atmosphere.Palette[3]);
    }
}
