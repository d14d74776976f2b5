/*
 * Tests WeaponScript by itself, without a drone or a player's input, together with the scripts
 * that add sound, a raised launcher or a limited number of uses. The Weapon helper builds a weapon
 * on a bare object and notes the game time of each shot in the shots list. A test then pulls the
 * trigger through OnStartFiring, lets game time pass with Run and counts the shots. xUnit makes a
 * new instance of the class for each case, so the game and the list start afresh.
 */
namespace Kestrova.Tests;

public sealed class WeaponTests : IDisposable
{
    readonly Game game = new();
    readonly List<float> shots = [];

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The type info is added before the weapon, and the delegate sets the weapon's fields as it is
    /// added. The listener is attached only afterwards, so a shot fired inside the delegate would
    /// not be counted.
    /// </summary>
    WeaponScript Weapon(Action<WeaponScript> set, WeaponGroup group = WeaponGroup.None)
    {
        var o = new SceneObject("Weapon");
        o.Add<TypeInfoScript>().m_WeaponGroup = group;
        var weapon = o.Add<WeaponScript>(set);
        weapon.WeaponFiredEventList += _ => shots.Add(Time.Now);
        return weapon;
    }

    /// <summary>
    /// With 0.5 s between shots, 2.2 s of automatic fire gives shots at 0, 0.5, 1, 1.5 and 2 s,
    /// hence 5. One pull in semi-automatic mode gives the burst of 3, or a single shot where the
    /// burst amount is 0.
    /// </summary>
    [Theory]
    [InlineData(WeaponFireMode.EFM_Single, 0, 1)]
    [InlineData(WeaponFireMode.EFM_SemiAuto, 0, 1)]
    [InlineData(WeaponFireMode.EFM_SemiAuto, 3, 3)]
    [InlineData(WeaponFireMode.EFM_Auto, 0, 5)]
    public void A_held_trigger_fires_as_the_weapon_does(WeaponFireMode mode, int burst, int expected)
    {
        Weapon(w =>
        {
            w.m_FireMode = mode;
            w.m_RateOfFire = 0.5f;
            w.m_BurstAmount = burst;
            w.m_BurstRate = 0.1f;
        }).OnStartFiring();
        game.Run(2.2f);
        Assert.Equal(expected, shots.Count);
    }

    /// <summary>
    /// In 4 s a rate of 0.16 gives 25 shots and 0.14 gives about 28.6. With a tolerance of one shot
    /// the ranges are 24 to 26 and 27.6 to 29.6. They do not overlap, so a weapon that rounded both
    /// rates to the same interval would fail one of the cases.
    /// </summary>
    [Theory]
    [InlineData(0.16f, 4)]
    [InlineData(0.14f, 4)]
    public void Small_differences_between_rates_count(float rate, float seconds)
    {
        Weapon(w => { w.m_FireMode = WeaponFireMode.EFM_Auto; w.m_RateOfFire = rate; }).OnStartFiring();
        game.Run(seconds);
        Assert.InRange(shots.Count, seconds / rate - 1, seconds / rate + 1);
    }

    /// <summary>
    /// Shots every 0.25 s until the heat limit at 3 s make 12, the last at 2.75 s. The trigger is
    /// pulled again at 7 s, while the weapon is still hot. At 8 s it has cooled but the count is
    /// still 12, which shows that the early pull is not remembered; only a new pull gives shot 13.
    /// </summary>
    [Fact]
    public void An_overheated_weapon_has_to_cool_down_and_be_fired_anew()
    {
        var weapon = Weapon(w =>
        {
            w.m_FireMode = WeaponFireMode.EFM_Auto;
            w.m_RateOfFire = 0.25f;
            w.m_OverheatTime = 3;
            w.m_CooldownTime = 4;
            w.m_ReleaseCooldownDelay = 1;
        });
        weapon.OnStartFiring();
        game.Run(4);
        Assert.Equal(12, shots.Count);
        Assert.True(weapon.m_Overheated);
        game.Run(3);
        weapon.OnStartFiring();
        Assert.Equal(12, shots.Count);
        game.Run(1);
        Assert.Equal(12, shots.Count);
        Assert.False(weapon.m_Overheated);
        weapon.OnStartFiring();
        Assert.Equal(13, shots.Count);
    }

    /// <summary>
    /// Filled at once, the clip is still empty after 2.5 s and holds all 3 rounds after 3.5 s, as
    /// the reload takes 3 s. Shot by shot, one round is there after 1.5 s, which fits 3 s shared
    /// among 3 rounds. The 10 s case shows that filling stops at the clip size.
    /// </summary>
    [Theory]
    [InlineData(false, 2.5f, 0)]
    [InlineData(false, 3.5f, 3)]
    [InlineData(true, 1.5f, 1)]
    [InlineData(true, 10, 3)]
    public void An_empty_clip_fills_at_once_or_shot_by_shot(bool byShot, float seconds, int expected)
    {
        var weapon = Weapon(w =>
        {
            w.m_FireMode = WeaponFireMode.EFM_Auto;
            w.m_RateOfFire = 0.1f;
            w.m_ClipSize = 3;
            w.m_ReloadTime = 3;
            w.m_ReloadOverTime = byShot;
        });
        weapon.OnStartFiring();
        Assert.True(game.RunUntil(() => shots.Count == 3, 1));
        // The trigger is released first, or the automatic weapon would fire the new rounds and
        // spoil the count.
        weapon.OnStopFiring();
        game.Run(seconds);
        Assert.Equal(expected, weapon.m_CurrentClipAmmo);
    }

    /// <summary>
    /// Three pulls come with no game time between them, on a clip of one round that cannot be
    /// refilled. The cannon fires once, while the countermeasure fires three times, and its clip
    /// stays at 0 instead of going negative.
    /// </summary>
    [Theory]
    [InlineData(WeaponGroup.Cannon, 1)]
    [InlineData(WeaponGroup.Countermeasure, 3)]
    public void Flares_leave_whatever_the_weapon_is_doing(WeaponGroup group, int expected)
    {
        var weapon = Weapon(w => { w.m_ClipSize = 1; w.m_CanReload = false; }, group);
        for (var i = 0; i < 3; i++)
            weapon.OnStartFiring();

        Assert.Equal(expected, shots.Count);
        Assert.Equal(0, weapon.m_CurrentClipAmmo);
    }

    [Fact]
    public void Each_shot_is_heard()
    {
        var bang = new Template("Sounds/TestBang", o =>
        {
            var source = o.Add<SoundSource>();
            o.Add<WeaponSoundScript>(sound =>
            {
                sound._AudioSource = source;
                sound.m_ClipVariationList = [new("Test/bang", 0.3f)];
            });
        });
        // The muzzle is the weapon's own object, and the sound source is looked for below it right
        // after the shot, with no game step between.
        var weapon = Weapon(w => w.m_MuzzleInfoList = [new() { m_MuzzleRef = w.Owner, m_MuzzleAudioPrefab = bang }]);
        weapon.OnStartFiring();
        Assert.True(weapon.Owner.GetBelow<SoundSource>()!.IsPlaying);
    }

    /// <summary>
    /// A required dot product of 0.9 allows the barrel to be about 26 degrees off its target. The
    /// target lies behind the weapon, so nothing is fired for 2 s. After a half turn the shot comes
    /// without a second order, so the first one must stay in force while the weapon waits.
    /// </summary>
    [Fact]
    public void A_barrel_waits_until_its_target_is_before_it()
    {
        var target = new SceneObject("Target") { Position = new(0, 0, -20) };
        var weapon = Weapon(w =>
        {
            w.m_RateOfFire = 0.5f;
            w.m_RequiredTargetDot = 0.9f;
            w.m_MuzzleInfoList = [new() { m_MuzzleRef = w.Owner }];
        });
        weapon.OnStartFiringTarget(target);
        game.Run(2);
        Assert.Empty(shots);
        weapon.Rotation = Turn.Yaw(180);
        game.Run(0.6f);
        Assert.Single(shots);
    }

    /// <summary>
    /// Writes its name to a list instead of making a sound, as the override does not call the base
    /// method. The test gives all recorders the same list, which keeps the order of sounds across
    /// them.
    /// </summary>
    sealed class RecordedSound : GameSoundScript
    {
        public string Name = "";
        public List<string> PlayedSounds = [];

        public override void PlaySound() => PlayedSounds.Add(Name);
    }

    /// <summary>
    /// Shots are due at 0, 0.5 and 1 s, yet Fired is expected only twice, after StartFiring and
    /// FireLoop. Each WeaponAudioState value gets a recorder, so a sound played in a state where
    /// none belongs would also show up in the string.
    /// </summary>
    [Fact]
    public void A_burst_is_heard_from_its_first_shot_to_its_end()
    {
        List<string> playedSounds = [];
        WeaponAudioInfo Sound(WeaponAudioState state) => new()
        {
            m_State = state,
            m_AudioPrefab = new($"Tests/{state}", o => o.Add<RecordedSound>(noise =>
            {
                noise.Name = $"{state}";
                noise.PlayedSounds = playedSounds;
            })),
        };
        var weapon = Weapon(w => { w.m_FireMode = WeaponFireMode.EFM_Auto; w.m_RateOfFire = 0.5f; });
        weapon.Owner.Add<WeaponAudioScipt>(sounds => sounds.m_WeaponAudioList = [.. Enum.GetValues<WeaponAudioState>().Select(Sound)]);
        weapon.OnStartFiring();
        game.Run(1.2f);
        weapon.OnStopFiring();
        Assert.Equal("StartFiring FireLoop Fired Fired StopFiring", string.Join(" ", playedSounds));
    }

    /// <summary>
    /// The joint starts at -30 degrees and must lie at the lowered 0 as soon as the truck script is
    /// added. Just before the 4 s of preparation end it is nearly at the raised -80. At 8.9 s it is
    /// almost down again, although the reload takes 60 s.
    /// </summary>
    [Fact]
    public void A_launcher_rises_to_fire_and_lies_down_to_load()
    {
        SceneObject Joint(float pitch) => new("Joint") { Rotation = Turn.Euler(pitch, 0, 0) };
        var joint = Joint(-30);
        var weapon = Weapon(w =>
        {
            w.m_PrefireTime = 4;
            w.m_ClipSize = 1;
            w.m_ReloadTime = 60;
        });
        new SceneObject("Truck").Add<AIScudAimControllerScript>(truck =>
        {
            truck.m_Weapon = weapon;
            truck.m_WeaponJointRef = joint;
            truck.m_WeaponJointLoweredRef = Joint(0);
            truck.m_WeaponJointRaisedRef = Joint(-80);
        });
        float Pitch() => Turn.AnglesOf(joint.Rotation).X;
        Assert.Equal(0, Pitch(), 0.1f);
        weapon.OnStartFiring();
        game.Run(3.9f);
        Assert.InRange(Pitch(), -80, -75);
        game.Run(5);
        Assert.InRange(Pitch(), -5, 0);
    }

    /// <summary>
    /// Two uses are bought and four calls made. The first fires, the second names another gift and
    /// is ignored, the third fires the last use and disables button 7, and the fourth does nothing.
    /// The 2 s between calls exceed the firing interval of 0.5 s, so the rate of fire cannot be
    /// what holds a shot back.
    /// </summary>
    [Fact]
    public void A_gift_fires_once_and_the_last_one_takes_its_button_along()
    {
        using var player = new NewPlayer();
        var gift = $"{GiftType.AirStrike}";
        PersistentDataManager.PurchaseGift(gift, 2, _isConvert: false);
        var weapon = Weapon(w => w.m_RateOfFire = 0.5f);
        new SceneObject("Specials").Add<SpecialWeaponController>(s =>
        {
            s.weapon = weapon;
            s.specialWeaponPk = gift;
            s.weaponID = 7;   // the number of its button
        });
        var disabledButtons = new List<int>();
        MessageManagerScript.DisableSpecialWeaponEventList.Add((_, button) => disabledButtons.Add(button));
        foreach (var call in new[] { gift, $"{GiftType.SOLCannon}", gift, gift })
        {
            MessageManagerScript.PlayerFireSpecialWeaponEvent(call);
            player.Game.Run(2);
        }

        Assert.Equal([7], disabledButtons);
        Assert.Equal(2, shots.Count);
    }
}
