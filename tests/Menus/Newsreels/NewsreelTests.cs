/*
 * Checks the newsreels that are watched for cash, the gifts that visits to the hangar bring, and
 * the newsreels' own data. The constructor adds to a new player what these need: templates,
 * energy, ads and a screen manager. No menu scene is loaded, so a test builds the objects it
 * clicks, and time passes only when it runs the game. xUnit creates the class anew for each test,
 * so each has its own player.
 */
using HVPlugins.AdMediation;

namespace Kestrova.Tests;

/// <summary>Newsreels, from the button that starts one to the reward.</summary>
public sealed class NewsreelTests : IDisposable
{
    readonly NewPlayer player = new();

    public NewsreelTests()
    {
        GameAssemblies.RegisterTemplates();
        PlayerEnergyController.Init();
        HVAdMediationManager.Initialize(-1);
        _ = new SceneObject("Screens").Add<Q_StateManager>();
    }

    public void Dispose() => player.Dispose();

    static bool IsOpen(string name) => Scene.Find(o => o.Name == name) != null;

    [Fact]
    public void A_newsreel_pays_once_and_only_at_its_end()
    {
        var before = Wallet.Cash;
        _ = new SceneObject("Menu").Add<Camera>();   // this camera's picture isn't drawn behind a newsreel
        int CountDrawnCameras() => player.Game.Drawing.Cameras.Count;
        FreeOfferItem.Build(new SceneObject("Shop").Screen(), FREE_OFFER.cash, 100);
        player.Game.Run(1);
        player.Game.PressOrClick("Watch");
        // PressOrClick has already run 0.4 seconds, so this stops 1.6 seconds before the end,
        // while the newsreel still fills the screen.
        player.Game.Run(Newsreel.Duration - 2);
        Assert.Equal(0, CountDrawnCameras());
        player.Game.PressOrClick("Escape");
        // Runs past the moment at which the newsreel would have ended, so that a payment in spite
        // of Escape would show.
        player.Game.Run(Newsreel.Duration);
        Assert.Equal(before, Wallet.Cash);
        Assert.False(IsOpen(NewsreelScreen.Name));
        Assert.Equal(1, CountDrawnCameras());

        // Cash stands 100, 200 and 300 above the start. The newsreel broken off before doesn't
        // count towards these three, after which the next Watch finds none.
        for (var newsreel = 1; newsreel <= 3; newsreel++)
        {
            player.Game.PressOrClick("Watch");
            player.Game.Run(Newsreel.Duration + 1);
            Assert.Equal(before + 100 * newsreel, Wallet.Cash);
            Assert.True(IsOpen("SimpleOkCashPopup_UGUI"));
            player.Game.PressOrClick("Enter");
        }

        player.Game.PressOrClick("Watch");
        Assert.False(IsOpen(NewsreelScreen.Name));
        // Value holds the key of the message here, not its translation, so the check doesn't
        // depend on the language.
        Assert.Contains(Scene.GetAll<Text>(), text => text.Value == "Label_AdNotAvailable");   // not the message that the internet is missing
    }

    /// <summary>Visits count from 0. With the shipped configuration there are at most two gifts in 25 days.</summary>
    [Fact]
    public void Some_visits_to_the_hangar_bring_a_gift()
    {
        string FindGiftVisits(int visits)
        {
            List<int> giftVisits = [];
            for (var visit = 0; visit < visits; visit++)
            {
                HVGameVariable.Instance.HangerAddReward.CheckAddReward();   // counts the visit; some bring a gift for an ad
                if (IsOpen(D_Panel_BonusGift.Name))
                    giftVisits.Add(visit);

                // If the panel stayed open, IsOpen would be true on the next visits too, and they
                // would count as gifts.
                RUDID_PanelManager.DeactivatePopUp(D_Panel_BonusGift.Name);
            }

            return string.Join(' ', giftVisits);
        }
        Assert.Equal("", FindGiftVisits(20));
        PersistentDataManager.AdjustExperiencePoints(StaticDataFinder.GetAllRanks()[1].lowerThreshold);
        Assert.Equal("2 5 8 10", FindGiftVisits(20));
        var now = ServerTime.RealTime;
        // The days count from the same moment, so the clock jumps to day 1000, back to 0, and on
        // to 24 and 26. Gifts dated far ahead must not block new ones for good: after the return,
        // two come again on day 26.
        foreach (var (expected, day) in new[] { ("2 5", 1000), ("", 0), ("", 24), ("2 5", 26) })   // the first case: a clock that is 1000 days ahead
        {
            ServerTime.Set(now + day * 86400);
            HVGameVariable.Instance.Init(isAbTesting: false);
            HVGameVariable.Instance.HangerRewardInDay = true;   // limits the gifts in a period
            Assert.Equal(expected, FindGiftVisits(20));
        }
    }

    [Fact]
    public void Newsreels_take_turns_and_fit_the_players_progress()
    {
        string TakeNewsreels(int count) => string.Join(' ', Enumerable.Range(0, count).Select(_ => Newsreel.TakeNext()!.Key["Reel_".Length..]));
        // Three newsreels are open to a new player, so the fourth turn is Boats again. After the
        // mission and a restart the round goes on behind Boats, with Bread now between Pass and
        // Cranes.
        Assert.Equal("Boats Pass Cranes Boats", TakeNewsreels(4));
        PersistentDataManager.SetMissionEventCompleted(nameof(Mission.Challenge_T1_C1), isInGame: false);
        player.Restart();
        Assert.Equal("Pass Bread Cranes", TakeNewsreels(3));
    }

    /// <summary>Each newsreel has three sentences in every language.</summary>
    [Fact]
    public void Newsreels_are_told_in_every_language()
    {
        // Loaded once, before the languages change, so the check of each language relies on
        // Sentences looking up its text when it is read.
        var reels = HVJsonHelper.Deserialize<Newsreel[]>(Resources.Text("newsreels.json"))!;
        foreach (var language in LanguageInfo.ReadAll().Keys)
        {
            LocalizationPlatform.SetLanguage(language);
            foreach (var reel in reels)
            {
                Assert.True(reel.Sentences.Length == 3, $"{reel.Key} has {reel.Sentences.Length} sentences ({language}).");
                Assert.True(Resources.HasPicture($"Places/{reel.Place}"), $"{reel.Key} has no picture.");
            }
        }
    }
}
