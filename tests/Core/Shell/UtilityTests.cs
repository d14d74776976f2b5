/*
 * Checks the helpers of Utility that turn texts into values and values into texts, icons or
 * choices. The tests for rewards and numbers call them directly, while those for layouts, chances
 * and icons need a Game.
 */
namespace Kestrova.Tests;

public class UtilityTests
{
    /// <summary>
    /// The parts in front of the semicolon are optional. After them come the kind, the item, the
    /// quantity and, for a drone, the level, which is 0 when missing. The case with a link gives a
    /// reward without a name, hence the two spaces, and its quantity is 1 although the text says 0.
    /// Unknown kinds and broken texts give null, as does null itself.
    /// </summary>
    [Theory]
    [InlineData("3|2|1|4", "RudidRewadItem DZ2 x1 level 4")]
    [InlineData("3|2|1", "RudidRewadItem DZ2 x1 level 0")]
    [InlineData("7|0|3", "CurrencyRewardItem Tickets x3")]
    [InlineData("REWARD;2|0|50", "CurrencyRewardItem Premium x50")]
    [InlineData("2;10|0|1|0", "EnergyRewardItem Energy x1")]
    [InlineData("1;0|0|0;https://example.org;TAP HERE", "RewardItem  x1 https://example.org TAP HERE")]
    [InlineData("a;b;c", null)]
    [InlineData("2;11|0|5", null)]
    [InlineData("NONE;1|0|5", null)]
    [InlineData("", null)]
    [InlineData(null, null)]
    public void A_reward_is_read_from_its_text(string? text, string? expected)
    {
        var reward = Utility.GetRewardData(text);
        var level = reward is RudidRewadItem drone ? $" level {drone.UpgradeLevel}" : "";
        var link = reward is { URL: not "" } ? $" {reward.URL} {reward.UrlText}" : "";
        // The text contains the type name as well, so a reward of the wrong class fails even if
        // its values are right.
        Assert.Equal(expected, reward is null
            ? null
            : $"{reward.GetType().Name} {reward._itemName} x{reward._quantity}{level}{link}");
    }

    /// <summary>
    /// Each text is read both ways. 12.5 is no whole number and 99999999999 does not fit into an
    /// int, so both give the default 7 there but read as fractions. A comma parts thousands and is
    /// ignored, which makes 1,5 into 15.
    /// </summary>
    [Theory]
    [InlineData(" 42 ", 42, 42)]
    [InlineData("12.5", 7, 12.5)]
    [InlineData("1,5", 7, 15)]
    [InlineData("99999999999", 7, 99999999999f)]
    [InlineData("abc", 7, 7)]
    [InlineData(null, 7, 7)]
    public void A_number_that_does_not_read_gives_the_default(string? text, int whole, float fraction)
    {
        Assert.Equal(whole, Utility.ParseStrToInt(text, 7));
        Assert.Equal(fraction, Utility.ParseStrToFloat(text, 7));
    }

    [Fact]
    public void Objects_survive_being_written_into_a_layout()
    {
        using var game = new Game();
        // The parent is moved and turned, so mixing up places relative to it with places in the
        // world would show in the copy.
        var hill = new SceneObject("hill") { Position = new(5, 0, 5), Rotation = Turn.Yaw(90) };
        var post = new SceneObject("post", hill) { Tag = "Goal", Layer = 26, Position = new(1, 2, 3) };
        post.LocalScale = new(2, 2, 2);

        // The detour through text matters: the values come back as plain JSON numbers and lists,
        // not as the types that were written.
        var text = HVJsonHelper.Serialize(Utility.ParseTransformToDict(post));
        var copy = Utility.ParseDictToTransform(hill, HVJsonHelper.Deserialize<Dictionary<string, object?>>(text)!);

        Assert.Equal("post", copy.Name);
        Assert.Equal("Goal", copy.Tag);
        Assert.Equal(26, copy.Layer);
        Assert.Equal(post.LocalScale, copy.LocalScale);
        // Turning back and forth costs some precision, so places and directions are compared to
        // four decimals.
        Assert.Equal(0, Vector3.Distance(post.Position, copy.Position), 4);
        Assert.Equal(0, Vector3.Distance(post.Forward, copy.Forward), 4);
        // A prefab that does not exist gives null instead of an exception.
        Assert.Null(Utility.ParseDictToPrefab(hill, new() { ["D"] = "No/Such" }));
    }

    [Fact]
    public void Chance_follows_the_weights_once_they_are_raised_to_a_hundred()
    {
        using var game = new Game();
        float[] weights = [30, 0, 30];   // the missing 40 percent are shared by all three
        // The first draw changes the array itself: 60 is 40 short of 100, so each weight gains
        // 13.3, even the one that was 0. From then on the sum is 100 and nothing is added.
        // ToDictionary makes the draws happen here, before the weights are checked.
        var drawn = Enumerable.Range(0, 3000).CountBy(_ => Utility.GetProbabiltyIndex(weights, weights.Sum())).ToDictionary();
        Assert.Equal([43, 13, 43], weights.Select(weight => MathF.Round(weight)));
        // 43.3 percent of 3000 draws are 1300 and 13.3 percent are 400, each with a margin of 100.
        Assert.InRange(drawn[0], 1200, 1400);
        Assert.InRange(drawn[1], 300, 500);
    }

    [Fact]
    public void Every_icon_that_a_value_names_is_in_the_set()
    {
        // The type argument also picks the overload of GetSpriteType, which exists for several
        // enums.
        var icons = GetIcons<CurrencyType>(Utility.GetCurrencySprite)
            .Concat(GetIcons<ContentItemType>(Utility.GetContentTypeSprite))
            .Concat(GetIcons<WeaponStaticData.WeaponType>(Utility.GetSpriteType))
            .Concat(GetIcons<ESlotType>(Utility.GetSpriteType))
            .Concat(GetIcons<missionType>(Utility.GetSpriteType))
            .Concat(GetIcons<ERudidStatType>(Utility.GetSpriteType))
            .Concat(GetIcons<WeaponStatType>(Utility.GetSpriteType));
        // An empty name means that the value has no icon, which is allowed. Any other name must be
        // in the set, and a missing one appears in the failure message.
        Assert.Empty(icons.Where(icon => icon != "").Except(Icons.Names));

        static IEnumerable<string> GetIcons<T>(Func<T, string> icon) where T : struct, Enum => Enum.GetValues<T>().Select(icon);
    }
}
