namespace Kestrova;

/// <summary>A small child at mouse and keyboard, who presses, holds and drags whatever comes to hand.</summary>
public sealed class Toddler(int seed)
{
    static readonly Key[] keys = [Key.MouseLeft, Key.MouseLeft, Key.MouseLeft, .. Enum.GetValues<Key>().Where(key => key >= Key.A && key != Key.Backspace)];

    readonly Random chance = new(seed);
    readonly List<Key> held = [];

    /// <summary>Plays for <paramref name="seconds"/> of game time, or until <paramref name="until"/> is true. Then it lets go of everything.</summary>
    public void Play(Game game, float seconds, Func<bool>? until = null)
    {
        for (var end = game.FrameCount + seconds / Time.FrameDuration; game.FrameCount < end && until?.Invoke() != true; game.Step())
            if (chance.Next(4) == 0)
                game.Input.Post(Anything());

        game.Input.ReleaseAll();
        game.Step();
        held.Clear();
    }

    InputEvent Anything()
    {
        if (chance.Next(3) == 0)
            return InputEvent.Move(new(chance.Next(Screen.Width), chance.Next(Screen.Height)));

        if (held.Count > 0 && chance.Next(2) == 0)
        {
            var last = held[^1];
            held.RemoveAt(held.Count - 1);
            return InputEvent.Release(last);
        }

        held.Add(keys[chance.Next(keys.Length)]);
        return InputEvent.Press(held[^1]);
    }
}
