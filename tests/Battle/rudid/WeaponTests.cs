/*
 * Drives a weapon through simulated game time and checks how often it fires. Each test builds its
 * weapon with Weapon, which hooks a listener that puts the time of each shot into shots, then
 * pulls the trigger and lets the game run before it counts. xUnit creates a new instance for each
 * case, so the game and the list start fresh, and Dispose ends the game.
 */
namespace Kestrova.Tests;

public sealed class WeaponTests : IDisposable
{
    readonly Game game = new();
    readonly List<float> shots = [];

    public void Dispose() => game.Dispose();

    WeaponScript Weapon(Action<WeaponScript> set, WeaponGroup group = WeaponGroup.None)
    {
        var o = new SceneObject("Weapon");
        o.Add<TypeInfoScript>().m_WeaponGroup = group;
        var weapon = o.Add<WeaponScript>(set);
        weapon.WeaponFiredEventList += _ => shots.Add(Time.Now);
        return weapon;
    }

    /// <summary>
    /// In 2.2 seconds with 0.5 seconds between shots, an automatic weapon fires at about 0, 0.5, 1,
    /// 1.5 and 2 seconds, so 5 times. A burst of 3 isn't repeated while the trigger is held, and a
    /// burst amount of 0 gives one shot.
    /// </summary>
    [Theory]
    [InlineData(WeaponFireMode.EFM_Single, 0, 1)]
    [InlineData(WeaponFireMode.EFM_SemiAuto, 0, 1)]
    [InlineData(WeaponFireMode.EFM_SemiAuto, 3, 3)]
    [InlineData(WeaponFireMode.EFM_Auto, 0, 5)]
    public void A_held_trigger_fires_as_the_weapon_does(WeaponFireMode mode, int burst, int expected)
    {
        Weapon(w => (w.m_FireMode, w.m_RateOfFire, w.m_BurstAmount, w.m_BurstRate) = (mode, 0.5f, burst, 0.1f)).OnStartFiring();
        game.Run(2.2f);
        Assert.Equal(expected, shots.Count);
    }

    /// <summary>
    /// 4 / 0.16 is 25 shots and 4 / 0.14 about 28.6. The accepted ranges, 24 to 26 and 27.6 to
    /// 29.6, don't overlap, so a weapon that treated both rates alike would fail in one case.
    /// </summary>
    [Theory]
    [InlineData(0.16f, 4)]
    [InlineData(0.14f, 4)]
    public void Small_differences_between_rates_count(float rate, float seconds)
    {
        Weapon(w => (w.m_FireMode, w.m_RateOfFire) = (WeaponFireMode.EFM_Auto, rate)).OnStartFiring();
        game.Run(seconds);
        Assert.InRange(shots.Count, seconds / rate - 1, seconds / rate + 1);
    }

    /// <summary>
    /// At 0.25 seconds a shot, 3 seconds of heat allow 3 / 0.25 = 12 shots, which the first 4
    /// seconds cover with time to spare.
    /// </summary>
    [Fact]
    public void An_overheated_weapon_has_to_cool_down_and_be_fired_anew()
    {
        var weapon = Weapon(w =>
        {
            (w.m_FireMode, w.m_RateOfFire) = (WeaponFireMode.EFM_Auto, 0.25f);
            (w.m_OverheatTime, w.m_CooldownTime, w.m_ReleaseCooldownDelay) = (3, 4, 1);
        });
        weapon.OnStartFiring();
        game.Run(4);
        Assert.Equal((12, true), (shots.Count, weapon.m_Overheated));
        game.Run(3);
        // Pulled while the weapon is still hot, the trigger has no effect, and it isn't remembered
        // either: the count is still 12 once the weapon has cooled.
        weapon.OnStartFiring();
        Assert.Equal(12, shots.Count);
        game.Run(1);
        Assert.Equal((12, false), (shots.Count, weapon.m_Overheated));
        weapon.OnStartFiring();
        Assert.Equal(13, shots.Count);
    }

    /// <summary>
    /// Refilled at once, the clip stays at 0 until the 3 seconds are over. Shot by shot, 3 rounds
    /// in 3 seconds make one a second, so 1 after 1.5 seconds, and the count stops at the clip size
    /// however long it runs.
    /// </summary>
    [Theory]
    [InlineData(false, 2.5f, 0)]
    [InlineData(false, 3.5f, 3)]
    [InlineData(true, 1.5f, 1)]
    [InlineData(true, 10, 3)]
    public void An_empty_clip_fills_at_once_or_shot_by_shot(bool byShot, float seconds, int expected)
    {
        var weapon = Weapon(w => (w.m_FireMode, w.m_RateOfFire, w.m_ClipSize, w.m_ReloadTime, w.m_ReloadOverTime) =
            (WeaponFireMode.EFM_Auto, 0.1f, 3, 3, byShot));
        weapon.OnStartFiring();
        Assert.True(game.RunUntil(() => shots.Count == 3, 1));
        // The trigger has to be released, or the weapon would fire the new rounds and the
        // ammunition would show something else than the reload.
        weapon.OnStopFiring();
        game.Run(seconds);
        Assert.Equal(expected, weapon.m_CurrentClipAmmo);
    }

    [Theory]
    [InlineData(WeaponGroup.Cannon, 1)]
    [InlineData(WeaponGroup.Countermeasure, 3)]
    public void Flares_leave_whatever_the_weapon_is_doing(WeaponGroup group, int expected)
    {
        var weapon = Weapon(w => (w.m_ClipSize, w.m_CanReload) = (1, false), group);
        // The game doesn't run between the calls, so no time passes in which a weapon could get
        // ready again. The cannon has one round and no reload, and the ammunition ends at 0 for
        // both groups.
        for (var i = 0; i < 3; i++)
            weapon.OnStartFiring();
        Assert.Equal((expected, 0), (shots.Count, weapon.m_CurrentClipAmmo));
    }

    [Fact]
    public void Each_shot_is_heard()
    {
        var bang = new Template("Sounds/TestBang", o =>
        {
            var source = o.Add<SoundSource>();
            o.Add<WeaponSoundScript>(sound => (sound._AudioSource, sound.m_ClipVariationList) = (source, [new("Test/bang", 0.3f)]));
        });
        var weapon = Weapon(w => w.m_MuzzleInfoList = [new() { m_MuzzleRef = w.Owner, m_MuzzleAudioPrefab = bang }]);
        weapon.OnStartFiring();
        // The source is looked for below the weapon and must play at once, without a frame in
        // between.
        Assert.True(weapon.Owner.GetBelow<SoundSource>()!.IsPlaying);
    }

    [Fact]
    public void A_barrel_waits_until_its_target_is_before_it()
    {
        // The target lies behind the weapon until that is turned by 180 degrees. The order to fire
        // is given once and must outlast the wait.
        var target = new SceneObject("Target") { Position = new(0, 0, -20) };
        var weapon = Weapon(w =>
        {
            (w.m_RateOfFire, w.m_RequiredTargetDot) = (0.5f, 0.9f);
            w.m_MuzzleInfoList = [new() { m_MuzzleRef = w.Owner }];
        });
        weapon.OnStartFiringTarget(target);
        game.Run(2);
        Assert.Empty(shots);
        weapon.Rotation = Turn.Yaw(180);
        game.Run(0.6f);
        Assert.Single(shots);
    }
}
