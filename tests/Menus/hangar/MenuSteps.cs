namespace Kestrova.Tests;

static class MenuSteps
{
    /// Keys to press and controls to click, "Slot2, B, Standard", with a moment after each.
    public static void Do(this Game game, string steps)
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
}
