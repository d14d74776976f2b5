/*
 * Checks how PoolManagerScript makes, hands out and takes back copies. xUnit creates a new
 * instance of the class for each test, so each gets its own game and pool; the game, a field,
 * exists before the constructor adds the pool, and Dispose ends it.
 */
namespace Kestrova.Tests;

public sealed class PoolTests : IDisposable
{
    static readonly Template spark = new("Test/Spark", _ => { });
    static readonly Template few = new("Test/Few", _ => { });
    /// <summary>
    /// Shares its last name with the first template, to show that copies are matched by template
    /// and not by name.
    /// </summary>
    static readonly Template otherSpark = new("Test/Other/Spark", _ => { });

    readonly Game game = new();

    public PoolTests() => new SceneObject("Pool") { Tag = "ObjectPool" }.Add<PoolManagerScript>(pool =>
        pool.m_PoolInfoList = [new() { m_PoolPrefab = few, m_NumToPool = 2, m_StaticOnly = true }]);

    public void Dispose() => game.Dispose();

    static SceneObject? TakeFromPool(Template template) => PoolManagerScript.FindPooledObject(template, default, Quaternion.Identity);

    [Fact]
    public void What_is_switched_off_is_handed_out_again()
    {
        PoolManagerScript.PrefillObjectsIntoPool(spark, 3);
        PoolManagerScript.PrefillObjectsIntoPool(spark, 10, capSpawn: true);   // makes ten, since there are fewer
        PoolManagerScript.PrefillObjectsIntoPool(spark, 10, capSpawn: true);   // makes none
        var all = PoolManagerScript.Instance!.Owner.Children;
        // 3 + 10 + 0. Filling up to the cap would have given 10.
        Assert.Equal(13, all.Count(copy => copy.Name == "Spark"));

        var first = TakeFromPool(spark)!;
        var second = TakeFromPool(spark);
        Assert.NotEqual(first, second);
        PoolManagerScript.ReturnToPool(first);
        Assert.NotEqual(first, TakeFromPool(spark));   // the first one is still fading, so it isn't free yet
        first.Active = false;
        // The first copy is free by now, yet the namesake must not get it.
        Assert.NotEqual(first, TakeFromPool(otherSpark));
        Assert.Equal(first, TakeFromPool(spark));
    }

    [Fact]
    public void A_static_pool_never_grows()
    {
        Assert.NotNull(TakeFromPool(few));
        var last = TakeFromPool(few)!;
        // Both copies are out, and a static pool makes no third.
        Assert.Null(TakeFromPool(few));
        last.Active = false;
        Assert.Equal(last, TakeFromPool(few));
    }
}
