/*
 * Checks how the name of the graphics chip, the memory and the screen height lead to a quality
 * level, a drawing size and a remembered level of detail. The first test asks QualityLevel
 * directly. The others set the card's name on game.Drawing and let QualityCheck.Init do the work.
 */
namespace Kestrova.Tests;

public class QualityTests
{
    /// <summary>
    /// The same chip can land on different levels: Adreno 530 falls from 3 to 0 on a screen of 699
    /// lines, Mali-T880 does so with a memory of 1900, and Tegra 4 rises from 1 to 5 between 1400
    /// and 1600. The names vary in their punctuation on purpose, since drivers write them
    /// differently.
    /// </summary>
    [Theory]
    [InlineData("Adreno (TM) 530", 4000, 1080, 3)]
    [InlineData("Adreno (TM) 640", 4000, 1080, 3)]
    [InlineData("Adreno (TM) 405", 4000, 1080, 0)]
    [InlineData("Adreno (TM) 418", 4000, 1080, 3)]
    [InlineData("Adreno (TM) 530", 4000, 699, 0)]
    [InlineData("D3D12 (Qualcomm(R) Adreno(TM) 690 GPU)", 4000, 1080, 3)]
    [InlineData("Adreno (TM) X1-85", 16000, 600, 5)]
    [InlineData("Mali-G610 (Panfrost)", 4000, 1080, 5)]
    [InlineData("Mali450", 4000, 1080, 0)]
    [InlineData("Mali-T880", 4000, 1080, 3)]
    [InlineData("Mali-T880", 1900, 1080, 0)]
    [InlineData("PowerVR SGX 544MP", 4000, 1080, 0)]
    [InlineData("NVIDIA Tegra 4", 1400, 1080, 1)]
    [InlineData("NVIDIA Tegra 4", 1600, 1080, 5)]
    [InlineData("NVIDIA GeForce RTX 3060", 16000, 600, 5)]
    public void A_chip_is_known_by_its_name(string chip, long memory, int screenHeight, int level)
    {
        using var game = new Game();
        Assert.Equal(level, QualityLevel.GetQualityLevel(chip.ToLowerInvariant(), memory, screenHeight));
    }

    [Theory]
    [InlineData("Mali-T720 (Panfrost)", 0.55f), InlineData("Mali-T880", 1), InlineData("NVIDIA GeForce RTX 3060", 1)]
    public void Weak_chips_draw_the_battle_smaller(string chip, float size)
    {
        using var game = new Game();
        // Init reads the name, so it has to be set before.
        game.Drawing.GraphicsCard = chip;
        QualityCheck.Init();
        Assert.Equal(size, game.Drawing.RenderScale);
    }

    [Fact]
    public void What_was_too_much_for_a_graphics_card_is_remembered_for_it()
    {
        using var game = new Game();
        QualityCheck.Init();
        var best = game.Drawing.Detail;
        // LowerDetail is what leaves the note. Setting Detail directly does not, so the next line
        // can undo the effect and show that Init brings it back.
        game.Drawing.LowerDetail();
        var lowered = game.Drawing.Detail;
        game.Drawing.Detail = Detail.Best;
        QualityCheck.Init();
        Assert.Equal(lowered, game.Drawing.Detail);
        // The note belongs to the name of the card, so an unknown card starts with the level that
        // Init chose at first.
        game.Drawing.GraphicsCard = "another one";
        game.Drawing.Detail = Detail.Best;
        QualityCheck.Init();
        Assert.Equal(best, game.Drawing.Detail);
    }
}
