/*
 * Checks the advice given before a mission: what to upgrade, equip or buy, which weapon the purse
 * allows, and what the buttons on the lines of advice do. Advice turns the controller's
 * requirement list into a short text, which the table-driven tests compare with an expected one.
 * GiveGear and Wallet set up what the player owns, and ShowLines puts the lines on the screen for
 * the tests that press them.
 */
using static Kestrova.RecommendationAction;

namespace Kestrova.Tests;

public sealed class AdviceTests : IDisposable
{
    readonly NewPlayer player = new();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Writes one entry for each requirement, the action and then the gear, such as "Upgrade
    /// Cannon_K4C1, Equipped Rocket_K4R1". A row without a weapon shows its drone, so "Purchase
    /// None" is a row that names neither.
    /// </summary>
    static string Advice(string mission)
    {
        var requirements = RecommendationSystemController.Instance.areAllMissionRequirementsSatisfied(StaticDataFinder.GetMission(mission)!).m_MissionRequirementList;
        return string.Join(", ", requirements.Select(row => $"{row.m_ActionRequired} {(row.m_wepaonPk != WeaponType.None ? row.m_wepaonPk : row.m_rudidPk)}"));
    }

    /// <summary>
    /// The key is looked up as a drone first and as a weapon if there is none. With the default
    /// slot of -1 the weapon is owned but not carried; a slot from 0 up puts it on DZ1.
    /// </summary>
    static void GiveGear(string gear, int level, int slot = -1)
    {
        if (StaticDataFinder.GetRudid(gear) is { } drone)
            drone.SetRudidToLevel(level);
        else
            StaticDataFinder.GetWeapon(gear)!.SetWeponToLevel(level);

        if (slot >= 0)
            PersistentDataManager.EquipWeapon("DZ1", Enum.Parse<WeaponType>(gear), slot);
    }

    /// <summary>
    /// Each row holds a mission, the expected advice and the preparation. The preparation is an
    /// action because this table is static and built apart from the test's player; it must not run
    /// before that player exists.
    /// </summary>
    public static readonly TheoryData<string, string, Action> Loadouts = new()
    {
        { "Challenge_T1_C1", "NoAction Cannon_K4C1", () => { } },
        { "DailyMission_Templet1", "", () => { } },
        { "Story_T1_M1", "Upgrade Cannon_K4C1", () => { } },
        { "Story_T1_M1", "NoAction Cannon_K4C1", () => GiveGear("Cannon_K4C1", 1) },
        { "Challenge_T1_C4", "NoAction Cannon_K4C1, Purchase None", () => GiveGear("Cannon_K4C1", 1) },
        { "Challenge_T1_C4", "Upgrade Cannon_K4C1, Equipped Rocket_K4R1", () => GiveGear("Rocket_K4R1", 0) },   // owned, but not on the drone
        { "Challenge_T1_C4", "Upgrade Cannon_K4C1, NoAction Rocket_K4R1", () => GiveGear("Rocket_K4R1", 0, slot: 1) },
        { "Challenge_T1_C4", "Upgrade Cannon_K4C1, NoAction Rocket_K4R2", () => GiveGear("Rocket_K4R2", 0, slot: 1) },   // a better rocket will do
        { "Challenge_T1_C1", "NoAction Cannon_K4C1, Purchase Rocket_K4R1", () => RecommendationSystemController.Instance
            .GetMissionRequirement(Mission.Challenge_T1_C1)!.m_WeponPKList = [new() { m_WeaponPK = WeaponType.Rocket_K4R1 }] },
        { "Challenge_T1_C9", "Upgrade DZ1, Upgrade Cannon_K4C1, Purchase None, Purchase None", () => { } },
        { "Challenge_T1_C14", "NoAction DZ1, Equipped Cannon_K4C3, Upgrade Rocket_K4R1, Equipped Missile_K4M2", () =>
            {
                GiveGear("DZ1", 4);
                GiveGear("Rocket_K4R1", 0, slot: 1);
                // Two cannons and two missiles are owned but none of these is equipped. The advice
                // names Cannon_K4C3 and Missile_K4M2, the higher one of each pair.
                GiveGear("Cannon_K4C2", 0);
                GiveGear("Cannon_K4C3", 0);
                GiveGear("Missile_K4M1", 0);
                GiveGear("Missile_K4M2", 0);
            } },
        { "Challenge_T2_C7", "Equipped DZ2, Purchase None, Purchase None, Purchase None", () =>
            {
                GiveGear("DZ2", 0);
                // Limits DZ1 to tier 1, so this tier 2 mission has to ask for DZ2 instead, which
                // is owned but not in use.
                StaticDataFinder.GetRudid("DZ1")!.maxTier = 1;
            } },
    };

    [Theory, MemberData(nameof(Loadouts))]
    public void A_mission_advises_the_next_step_to_what_it_asks_for(string mission, string advice, Action prepare)
    {
        prepare();
        Assert.Equal(advice, Advice(mission));
        // The controller is asked without naming a mission, so Advice has to come first. Any
        // upgrade, equipping or purchase in the text means unsatisfied; an empty text, as for the
        // daily mission, counts as satisfied.
        Assert.Equal(!advice.Contains($"{Upgrade} ") && !advice.Contains($"{Equipped} ") && !advice.Contains($"{Purchase} "),
            RecommendationSystemController.Instance.IsAllRequiremntsSatisfied());
    }

    /// <summary>
    /// Cash and gold are weighed separately: 7,000 cash alone leads to Cannon_K4C3, 250 gold on top
    /// of it to Cannon_K4C4, and 320 gold without any cash to Cannon_K4C5.
    /// </summary>
    [Theory]
    [InlineData(0, 20, "Cannon_K4C2")]   // too little for any, so the cheapest one is advised
    [InlineData(7_000, 0, "Cannon_K4C3")]
    [InlineData(7_000, 250, "Cannon_K4C4")]
    [InlineData(0, 320, "Cannon_K4C5")]
    public void The_best_weapon_is_advised_that_the_purse_can_pay(int cash, int gold, string weapon)
    {
        Wallet.Cash = cash;
        Wallet.Gold = gold;
        // The player's own cannon can't reach the rating that this mission asks for, so another one has to be bought.
        var cannon = RecommendationSystemController.Instance.areAllMissionRequirementsSatisfied(StaticDataFinder.GetMission("Challenge_T1_C13")!)
            .m_MissionRequirementList.Find(row => row is { m_ActionRequired: Purchase, m_requirement: StructWeaponCatagoryRequirement });
        Assert.Equal(weapon, RecommendationSystemController.GetRecommendedWepaonForPurchase(cannon!)?.pk);
    }

    /// <summary>Shows only the lines of advice that a mission's card has.</summary>
    void ShowLines(string mission)
    {
        GameAssemblies.RegisterTemplates();
        var lines = new SceneObject("Card").Screen().Column().Width(480).Add<RecommendedPanelScript>();
        lines.OnIntialize(RecommendationSystemController.Instance
            .areAllMissionRequirementsSatisfied(StaticDataFinder.GetMission(mission)!));
        // Gives the lines time to appear before a test presses or reads them.
        player.Game.Run(0.2f);
    }

    /// <summary>
    /// Each row holds a mission, the controls or keys to press in order, the cash this costs, the
    /// advice that is left afterwards and the preparation. Opening the shop and leaving it with
    /// Escape costs nothing and leaves the purchase advised.
    /// </summary>
    public static readonly TheoryData<string, string, int, string, Action> Presses = new()
    {
        { "Challenge_T1_C5", "Label_Upgrade", 900, "NoAction Cannon_K4C1", () => { } },
        { "Challenge_T1_C4", "Label_Equip", 0, "Upgrade Cannon_K4C1, NoAction Rocket_K4R1", () => GiveGear("Rocket_K4R1", 0) },
        { "Challenge_T1_C4", "L_GetNow, Escape", 0, "Upgrade Cannon_K4C1, Purchase None", () => { } },

        // The Linnet has no slot for missiles yet: another drone takes over, which may have to be bought.
        { "Challenge_T1_C6", "Label_Equip, Answers/Label_Equip", 0,
            "NoAction DZ2, Equipped Cannon_K4C1, Purchase None, NoAction Missile_K4M1", () =>
            {
                // Both the missile and DZ2 are owned, so the change of drone is free. The cannon
                // is still to be equipped on it afterwards.
                GiveGear("Missile_K4M1", 0);
                GiveGear("DZ2", 0);
            } },
        { "Challenge_T1_C6", "Label_Equip, Standard", 10_000, "NoAction DZ2, Upgrade Cannon_K4C1, Purchase None, NoAction Missile_K4M1", () =>
            {
                GiveGear("Missile_K4M1", 0);
                // Raises DZ3 above this tier 1 mission, which leaves DZ2 to take over. It isn't
                // owned here, so 10,000 is paid for it.
                StaticDataFinder.GetRudid("DZ3")!.minTier = 2;
            } },
    };

    [Theory, MemberData(nameof(Presses))]
    public void The_button_of_an_advice_does_what_it_advises(string mission, string steps, int price, string advice, Action prepare)
    {
        prepare();
        // Set after the preparation, so that the purse starts at exactly 20,000 and the difference
        // is the price alone: an upgrade for 900 leaves 19,100.
        Wallet.Cash = 20_000;
        ShowLines(mission);
        player.Game.PressOrClick(steps);
        Assert.Equal(advice, Advice(mission));
        Assert.Equal(20_000 - price, Wallet.Cash);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void The_lines_have_room_in_all_languages()
    {
        // The lines are made once, before the loop, so each change of language has to reach texts
        // that are already on the screen.
        ShowLines("Challenge_T1_C6");
        foreach (var _ in StaticDataFinder.GetAllLocalisationBibles())
        {
            LocalizationPlatform.NextLanguage();
            player.Game.Run(0.1f);
            Assert.Empty(Unreadable.Words);
        }
    }

    [Fact]
    public void A_line_takes_no_press_while_it_is_explained()
    {
        ShowLines("Story_T1_M1");
        RecommendedPopUpScript.OpenOnce();
        player.Game.Run(0.4f);
        Assert.Equal("Label_Upgrade", player.Game.Controls()[^1].Owner.Name);   // the line stays visible in front of the popup that explains it
        Assert.Throws<InvalidOperationException>(() => player.Game.Click("Label_Upgrade"));
        // Enter closes the explanation, after which the same button takes the press and the cannon
        // is upgraded.
        player.Game.PressOrClick("Enter, Label_Upgrade");
        Assert.Equal("NoAction Cannon_K4C1", Advice("Story_T1_M1"));
    }

    [Fact]
    public void Every_mission_of_the_campaign_advises_something_that_exists()
    {
        var advisor = RecommendationSystemController.Instance;
        foreach (var mission in StaticDataFinder.GetAllMissions().Where(m => m.missionMode is GameMode.StoryMode or GameMode.ChallengMode))
        {
            // Asserted with a message of its own, so that a failure names the mission that has no
            // row.
            Assert.True(advisor.GetMissionRequirement(mission.missionPkAsEnum) != null, $"MissionRequirementData.json has no row for {mission.pk}");
            // Rows that ask for a purchase need a weapon or a drone that can be recommended; rows
            // with other actions pass as they are.
            Assert.All(advisor.areAllMissionRequirementsSatisfied(mission).m_MissionRequirementList, row => Assert.True(
                row.m_ActionRequired != Purchase || RecommendationSystemController.GetRecommendedWepaonForPurchase(row) != null
                || RecommendationSystemController.GetRecommendedRudidForPurchase(row) != null));
        }
    }
}
