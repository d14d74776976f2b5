/*
 * Decides what the simulated player does in menus; Step calls UseMenus after each frame that shows
 * a screen outside a mission. An open popup comes first and is answered after a reading pause.
 * Otherwise, the first calm moment on the mission map is used to follow the game's advice and then
 * to let Shopper spend the rest. The methods run the game themselves while they wait, so one call
 * can take many frames.
 */
namespace Kestrova.Benchmarks.Campaign;

/// <summary>The player's answers to popups, and their presses before a mission. <see cref="MenuAutoPlayer"/> does everything else.</summary>
partial class CampaignPlayer
{
    /// <summary>Seconds to read a popup.</summary>
    const float ReadingTime = 1;

    /// <summary>Seconds to wait for a repair that the player can't pay.</summary>
    const float RepairDelay = 30;

    /// <summary>The number of answers in a row after which the same popup is closed.</summary>
    const int MaxAnswers = 5;

    /// <summary>How much advice is followed before one mission.</summary>
    const int MaxAdvice = 10;

    const string Name = "Ansel7";

    MenuAutoPlayer menuPlayer = null!;
    bool hasShopped;
    string lastPopup = "";
    /// <summary>
    /// Counts repeats of lastPopup, starting at 0. Only a different popup resets it, not the
    /// closing of this one.
    /// </summary>
    int answers;

    static bool IsPopupOpen => Q_StateManager.self!.IsPopupActive;

    List<Button> Buttons => [.. game.Controls().OfType<Button>().Where(button => button.Usable)];

    Button? MainButton => Buttons.FindLast(button => button.Kind == ButtonKind.Main);

    void Press(Control control) => game.ClickAt(control.Rect.ToWindow(control.Rect.Size / 2));

    void UseMenus()
    {
        if (IsPopupOpen)
        {
            // The popup may close during this pause, so it is checked again before its name is
            // read.
            game.Run(ReadingTime);
            if (IsPopupOpen)
                Answer(Q_StateManager.self!.popUpHistory[^1].Name);
        }
        else if (Q_StateManager.self!.ActiveScreen is not CanvasMissionScreen map)
            hasShopped = false;
        else if (!hasShopped && !map.IsMoving && FtueManager.self?.HasLesson != true)
        {
            // Stays set until another screen is active, which limits shopping to once per visit to
            // the map.
            hasShopped = true;
            menuPlayer.On = false;   // or it would start the mission meanwhile
            TakeAdvice();
            Shopper.Spend(PersistentDataManager.GetCurrentMissionStaticData()!);
            menuPlayer.On = true;
        }
    }

    void Answer(string popup)
    {
        // A popup gets its main button pressed at counts 0 to 4; from the sixth answer in a row,
        // Escape closes it. This keeps a popup that returns after each press from holding the
        // player forever.
        answers = popup == lastPopup ? answers + 1 : 0;
        lastPopup = popup;
        if (popup == D_Panel_EnergyExaustPopup.Name)
        {
            game.Press(Key.Escape);
            game.RunUntil(() => PlayerEnergyController.Instance.GetEnergyData(GameMode.ChallengMode)!.m_energyInfo!.m_CurrentEnergylevel > 0, DailyPlaySeconds);
        }
        else if (popup == D_Panel_RudidRepairPopup.Name && !CanPayRepair)
        {
            game.Press(Key.Escape);
            game.Run(RepairDelay);
        }
        else if (answers < MaxAnswers && MainButton is { } main && (main.IconAndAmount == null || IsWorthPaying(popup)))
        {
            if (game.Canvases.Focused is InputField { Value: "" })
                game.Type(Name);

            Press(main);
        }
        else
            game.Press(Key.Escape);
    }

    /// <summary>
    /// Without a pending repair there is nothing to pay, which counts as payable.
    /// </summary>
    static bool CanPayRepair => RudidRepairController.Find(PersistentDataManager.GetCurrentRudidPK()) is not { } repair
        || PersistentDataManager.CanPurchase(CurrencyType.Premium, repair.GetCost(CurrencyType.Premium));

    /// <summary>
    /// Other popups whose main button shows an amount are closed instead of paid.
    /// </summary>
    static bool IsWorthPaying(string popup) => popup is D_Panel_RudidRepairPopup.Name or "RecommendPurchasePopup_UGUI";

    void TakeAdvice()
    {
        for (var taken = 0; taken < MaxAdvice; taken++)
        {
            // The buttons are searched again in each round, because the last press may have
            // changed the screen or the money left.
            if (Buttons.Find(IsAffordableAdvice) is not { } advice)
                return;

            Press(advice);
            game.Run(ReadingTime);
            while (IsPopupOpen)
            {
                Answer(Q_StateManager.self!.popUpHistory[^1].Name);
                game.Run(ReadingTime);
            }
        }
    }

    /// <summary>
    /// A button without an IconAmount also passes, since only a known excessive price rules it out.
    /// </summary>
    static bool IsAffordableAdvice(Button button) => button.Owner.Name is "Label_Upgrade" or "L_GetNow" or "Label_Equip"
        && button.GetBelow<IconAmount>() is not { IsTooExpensive: true };
}
