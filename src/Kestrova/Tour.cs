using System.Globalization;

namespace Kestrova;

/// Walks through the game as somebody who starts it for the first time, with real clicks and keys, and keeps a picture of
/// every screen and popup on the way.
sealed class Tour(Game game, Action<string> keepPicture)
{
    /// Seconds of the game until a step counts as not reached, and until a screen has come in.
    const float Patience = 60, TimeToSettle = 1, LongestMission = 600;

    int pictures;

    /// Throws an InvalidOperationException that tells which step wasn't reached.
    public void Walk()
    {
        See("agreement", "EulaScreen_UGUI");
        game.Click("Label_Term");
        See("terms", "EulaPopUp_UGUI");
        game.Press(Key.Escape);
        Await("EulaScreen_UGUI");
        game.Press(Key.Enter);

        See("home", "HomeScreen_UGUI");
        game.Press(Key.Escape);
        See("quit", "SimpleYesNoPopup_UGUI");
        game.Press(Key.Escape);

        game.Click("settings");
        See("settings", "OptionsPopUp_UGUI");
        game.Click("Label_Credits");
        See("credits", "CreditsPopup_UGUI");
        game.Press(Key.Escape);
        Await("OptionsPopUp_UGUI");
        game.Press(Key.Escape);
        Await("HomeScreen_UGUI");

        game.Click("inbox");
        See("inbox", "InboxScreen_UGUI");
        game.Press(Key.Escape);
        Await("HomeScreen_UGUI");

        game.Press(Key.F1);
        See("missions", "CanvasMissionScreen");
        game.Click("Label_Start");
        Await(() => Scene.Current == "loading", "the way into the mission");
        Keep("loading", after: 0.1f);
        Play();

        See("victory", "CanvasHUDResults");
        Await(() => game.HasControl("Label_Continue") && game.FindControl("Label_Continue").Usable, "the way on from the results");
        Keep("results", after: 2.5f);   // when all is counted
        game.Press(Key.Enter);
        See("rank", "RankUPPopup_UGUI");
        game.Press(Key.Enter);
        Arm();
        See("new-mission", "MissionUnlockedPopup_UGUI");
        game.Press(Key.Enter);
        See("next-mission", "CanvasMissionScreen");
        game.Press(Key.Escape);
        Await("CanvasMenuHanger");
        game.Press(Key.Escape);
        See("home-again", "HomeScreen_UGUI");
    }

    /// From the briefing to the end of the mission. The automatic player also answers what is asked on the way.
    void Play()
    {
        See("briefing", "CanvasIngameMissionBrefingPopUp_UGUI");
        var player = AutoPlayer.SitDown();
        Await(() => MissionManagerScript.GetMissionState() == MissionState.InProgress, "the battle");
        Keep("mission", after: 8);
        game.Press(Key.Escape);
        See("pause", "CanvasPopupPause");
        game.Press(Key.Escape);
        Keep("battle", after: 40);
        if (!game.RunUntil(() => player.Report != null, LongestMission))
            throw new InvalidOperationException("The mission doesn't end.");
        player.Owner.Destroy();
    }

    /// Spends the first mission's money in the hangar, and goes on to the missions.
    void Arm()
    {
        See("hangar", "CanvasMenuHanger");
        game.Press(Key.D);
        Keep("drones");
        game.Click("DZ3");
        Keep("stealth-drone");
        game.Press(Key.B);
        Await("PurchasePopup_UGUI");
        game.Press(Key.Enter);
        See("too-dear", "GoToStorePopUP_UGUI");
        game.Press(Key.Escape);

        game.Press(Key.W);
        game.Click("Slot2");
        Keep("weapons");
        game.Press(Key.B);
        See("price", "PurchasePopup_UGUI");
        game.Click("Premium");
        See("bought", "RudidWeaponPurchase");
        game.Press(Key.Enter);
        Keep("armed");
        game.Click("Slot1");
        game.Press(Key.U);
        Keep("upgraded");
        game.Press(Key.F);
        See("all-levels", "WeaponFullUpgrade_UGUI");
        game.Press(Key.Escape);

        game.Click("Label_Boosters");
        See("boosters", "CanvasEnhancementScreen");
        game.Press(Key.Escape);
        Await("CanvasMenuHanger");
        game.Press(Key.M);
    }

    /// Awaits a screen or popup and keeps a picture of it.
    void See(string picture, string screen)
    {
        Await(screen);
        Keep(picture);
    }

    void Keep(string picture, float after = TimeToSettle)
    {
        game.Run(after);
        keepPicture($"{(++pictures).ToString("00", CultureInfo.InvariantCulture)}-{picture}");
    }

    void Await(string screen) => Await(() => Scene.Find(o => o.Name == screen && o.ActiveInScene) != null, screen);

    void Await(Func<bool> reached, string what)
    {
        if (!game.RunUntil(reached, Patience))
            throw new InvalidOperationException($"The tour doesn't reach {what}. In sight are: "
                + string.Join(", ", game.Controls().Select(control => control.Owner.Name)));
    }
}
