namespace Kestrova.Tests;

static class MenuSteps
{
    /// <summary>Presses keys and clicks controls by their names, "Slot2, B, Standard", and waits a moment after each.</summary>
    public static void PressOrClick(this Game game, string steps)
    {
        foreach (var step in steps.Split(", "))
        {
            if (Enum.TryParse<Key>(step, out var key))
                game.Press(key);
            else
                game.Click(step);

            game.Run(0.4f);
        }
    }

    public static void UseUpEnergy()
    {
        while (PlayerEnergyController.Instance.AttemptConsumeEnergy(GameMode.ChallengMode))
            continue;
    }
}
