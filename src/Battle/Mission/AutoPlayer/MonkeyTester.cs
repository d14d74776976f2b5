namespace Kestrova;

/// <summary>For tests: sends random input, as a small child would who presses, holds and drags whatever comes to hand.</summary>
public sealed class MonkeyTester(int seed)
{
    /// <summary>Without Backspace, which skips lessons.</summary>
    static readonly Key[] keys = [Key.MouseLeft, Key.MouseLeft, Key.MouseLeft, .. Enum.GetValues<Key>().Where(key => key >= Key.A && key != Key.Backspace)];

    readonly Random random = new(seed);
    readonly List<Key> heldKeys = [];

    /// <summary>Plays for <paramref name="seconds"/> of game time, or until <paramref name="until"/> is true. Then it lets go of everything.</summary>
    public void Play(Game game, float seconds, Func<bool>? until = null)
    {
        var endFrame = game.FrameCount + seconds / Time.SecondsPerFrame;
        while (game.FrameCount < endFrame && until?.Invoke() != true)
        {
            if (random.Next(4) == 0)
                game.Input.Post(CreateInput());

            game.Step();
        }

        game.Input.ReleaseAll();
        game.Step();
        heldKeys.Clear();
    }

    InputEvent CreateInput()
    {
        if (random.Next(3) == 0)
            return InputEvent.Move(new(random.Next(Screen.Width), random.Next(Screen.Height)));

        if (heldKeys.Count > 0 && random.Next(2) == 0)
        {
            var last = heldKeys[^1];
            heldKeys.RemoveAt(heldKeys.Count - 1);
            return InputEvent.Release(last);
        }

        heldKeys.Add(keys[random.Next(keys.Length)]);
        return InputEvent.Press(heldKeys[^1]);
    }
}
