/*
 * Opens each kind of question dialog twice, all on top of one another, and then answers them with
 * Enter from the newest to the oldest. The dialogs share static entry points, so this shows that a
 * later question does not replace the answer of an earlier one.
 */
namespace Kestrova.Tests;

public sealed class QuestionTests
{
    [Fact]
    public void Questions_that_are_open_together_each_get_their_own_answer()
    {
        using var player = new NewPlayer();
        GameAssemblies.RegisterTemplates();
        var answers = new List<string>();
        var drone = StaticDataFinder.GetRudid("DZ2")!;
        var weapon = StaticDataFinder.GetWeapon("Rocket_K4R1")!;
        // Each entry adapts one dialog to a plain yes action, dropping the arguments that some of
        // them pass along.
        Action<Action>[] questions =
        [
            yes => D_Panel_SimpleOk.Open("Title", "Body", yes),
            yes => D_Panel_SimpleYesNo.Open("Title", "Body", yes),
            yes => LoadoutAttention.Open("Title", "Body", yes, "Label_Ok"),
            yes => WeaponPurchaseAttention.Open(weapon, yes),
            yes => PurchaseCongrat.Open(weapon, yes),
            yes => D_Panel_PurchaseSlotPopUp.Open(drone, (_, _) => yes()),
            yes => D_Panel_RestrictedPurchase.Open(weapon, (_, _) => yes()),
            yes => D_Panel_RecommendPurchasePopup.Open(weapon, "Label_AdviseWeapon", _ => yes()),
            yes => D_Panel_RecommendEquippePopup.Open(drone, yes),
            yes => D_Panel_UpgradePopUp.ChangeGameMode(CurrencyType.Premium, 130, yes, null),   // says how much money is missing
        ];
        string[] names = [.. questions.SelectMany((_, i) => new[] { $"{i} first", $"{i} second" })];
        for (var i = 0; i < names.Length; i++)
        {
            // A copy per round, since the answer runs after the loop. Ten questions give twenty
            // names, and i / 2 picks the dialog: i = 5 is "2 second" and opens questions[2].
            var name = names[i];
            questions[i / 2](() => answers.Add(name));
        }

        foreach (var _ in names)
        {
            player.Game.Run(0.5f);
            player.Game.Press(Key.Enter);
        }

        // The last one opened is answered first, so the list begins with "9 second" and ends with
        // "0 first".
        Assert.Equal(names.Reverse(), answers);
        Assert.False(Q_StateManager.self!.IsPopupActive);
        Assert.Empty(player.Game.Errors);
    }
}
